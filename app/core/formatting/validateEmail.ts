const name = /[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*/;
const domain = /([a-z\d]([a-z\d-]{0,61}[a-z\d])?\.)+[a-z\d-]{2,63}/;
const address = new RegExp(`^${name.source}@${domain.source}$`, "i");

/** Whether the text as it stands is an e-mail address; with a blank in it, it is none. */
export const validateEmail = (text: string): boolean => text.length <= 254 && address.test(text);
