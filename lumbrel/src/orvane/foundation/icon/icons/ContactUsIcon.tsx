/*
 * Draws a person with a bar that curves from beside the head to the face. The head's ring is
 * broken where the bar enters, and even-odd hollows the body.
 */
import { createIcon } from "../createIcon";

export const ContactUsIcon = createIcon("ContactUsSVG", "iconPrimary", [
  {
    d: "M12 2a5 5 0 0 1 3.954 8.061C18.39 12.108 19.5 15.924 19.5 21v1H4.5V21c0-5.128 1.132-8.969 3.62-11H11.9a3.055 3.055 0 0 0 .1 0a3 3 0 0 0 0-6c-1.388 0-2.556.943-2.898 2.223L7.169 5.706C7.74 3.572 9.686 2 12 2ZM12 12a5 5 0 0 1-2.4-.614C7.801 12.712 6.663 15.552 6.516 20H17.484c-.147-4.447-1.285-7.287-3.083-8.613A4.993 4.993 0 0 1 12 12ZM6 4V6c0 .564.436 1 1 1h4.5V9H7C5.355 9 4 7.645 4 6V4Z",
    evenOdd: true,
  },
]);
export default ContactUsIcon;
