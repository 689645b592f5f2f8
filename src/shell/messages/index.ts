export * from './commonTexts';
export { MsgStyle } from './MsgStyle';
export { displayMessage, getMessageText, queueErrorMessage, queueMessage } from './messageQueue';
export { playerConfirms } from './playerConfirms';
export { showNotice } from './showNotice';
export { TimedQueue } from './TimedQueue';
export { type LabelStyle, TipLabel, type TipLayout, type TipStyle } from './TipLabel';
