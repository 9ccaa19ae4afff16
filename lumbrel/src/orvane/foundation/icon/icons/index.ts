export { MoreVerticalIcon } from "./MoreVerticalIcon";
