/** The functions that most screens use, under one name: `import * as CoreUtils`. */
export { normalize as normalizeArray } from './collections/listUtils';
export * from './collections/records';
export * from './dates/decimalHours';
export * from './dates/userDates';
export * from './dom/formMarkup';
export * from './dom/getCookie';
export * from './dom/ti';
export * from './numbers/userNumbers';
export * from './text/addressQuery';
export * from './text/buildJsxMessage';
export { isEmailCorrect } from './text/emailUtils';
export * from './text/hexText';
export * from './text/messages';
export { capitalize as makeFirstLetterCap, sanitizeForRegExp } from './text/stringUtils';
