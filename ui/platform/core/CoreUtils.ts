/** The functions that most screens use, under one name: `import * as CoreUtils`. */
export * from './coreUtils/addresses';
export * from './coreUtils/buildJsxMessage';
export * from './coreUtils/dates';
export * from './coreUtils/formMarkup';
export * from './coreUtils/hours';
export * from './coreUtils/messages';
export * from './coreUtils/numbers';
export * from './coreUtils/records';
export * from './coreUtils/ti';
