/** Editors of filter conditions that are made of plain fields. */
export { SelectCondition } from './SelectCondition';
export * from './sentences';
export { TextFieldCondition } from './TextFieldCondition';
