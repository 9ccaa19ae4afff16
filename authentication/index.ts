export { stateMachine } from "./machine/stateMachine";
export { AuthEventType, CredsStorageType, MfaType, TokenType } from "./machine/vocabulary";
