import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

/** The data that the service provides for a type of condition, and that conditions store. */
export interface ConditionNeeds {
  /** Names of the lists of options that a condition needs. Missing ones are requested. */
  lists: readonly string[];
  fields: readonly string[];
  /** Fields that the user can clear, each with another field that only a new condition lacks. */
  choices?: Readonly<Record<string, string>>;
  /** Whether the service's data for the condition depends on where the filter is used. */
  isOfHost?: boolean;
}

/** The parts into which the code of condition editors is split, by the modules that it imports. */
export type EditorPart = 'fields' | 'lookups' | 'customFields' | 'taxExports';

/** All about a kind of condition except its editor, which is loaded separately. */
export interface ConditionKind<Fields = object> {
  codes: readonly string[];
  /** The part of the code that contains the editor. Omitted if a condition consists of its type only. */
  editor?: EditorPart;
  needs?: ConditionNeeds;
  /** Returns why the condition can't be applied. Doesn't check whether it has a type. */
  check?(leaf: ExpressionTreeNode & Fields): string | undefined;
  describe(leaf: ExpressionTreeNode & Fields): string;
}
