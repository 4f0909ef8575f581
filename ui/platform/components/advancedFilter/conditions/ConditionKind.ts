import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

/** The lists of options and the fields that a type of filter condition gets from the service. */
export interface ConditionNeeds {
  /** Names of the lists of options that a condition needs. Missing ones are requested. */
  lists: readonly string[];
  fields: readonly string[];
  /**
   * Fields that the user can leave empty, each with another field that is never empty. A condition that lacks
   * the other field is new, so both get the service's defaults.
   */
  choices?: Readonly<Record<string, string>>;
  /** Whether the service's options for the condition depend on the page or popup that uses the filter. */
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
