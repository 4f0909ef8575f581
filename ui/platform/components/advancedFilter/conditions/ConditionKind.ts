import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

/** What the service knows of a type, and what of it conditions keep. */
export interface ConditionNeeds {
  /** Without one of these, the service is asked. */
  lists: readonly string[];
  fields: readonly string[];
  /** To lack one of these is a choice, where the field that is named for it is there. */
  choices?: Readonly<Record<string, string>>;
  /** The answer depends on where the filter is used. */
  isOfHost?: boolean;
}

/** The parts that editors are loaded in, by what they drag in. */
export type EditorPart = 'fields' | 'lookups' | 'customFields' | 'taxExports';

/** All that is known of a kind of condition without drawing its editor. */
export interface ConditionKind<Fields = object> {
  codes: readonly string[];
  /** Without one, the type says it all. */
  editor?: EditorPart;
  needs?: ConditionNeeds;
  /** Why the condition can't be applied. Having a type is no matter of its kind. */
  check?(leaf: ExpressionTreeNode & Fields): string | undefined;
  describe(leaf: ExpressionTreeNode & Fields): string;
}
