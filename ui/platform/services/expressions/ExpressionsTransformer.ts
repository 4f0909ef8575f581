import { EXPRESSION_CONSTANTS } from './expressionConstants';

/** A variable or a function for expressions, as the service describes it. */
export interface ExpressionItemDto {
  name: string;
  /** The text after the name of a function, such as its parameters. */
  params?: string | null;
  example?: string | null;
  info?: string | null;
  /** The text that is inserted into the expression. */
  paste: string;
  group: string;
  supports_sql_runtime?: boolean;
}

export interface ExpressionItem {
  value: string;
  label: string;
  info?: string;
  paste: string;
  advancedCustomColumnSupport?: boolean;
}

export interface ExpressionGroup {
  groupName: string;
  items: readonly ExpressionItem[];
}

export const ExpressionsTransformer = {
  /** Groups variables and functions. The groups are in the order of their first items. */
  transformFunctions(items: readonly ExpressionItemDto[]): ExpressionGroup[] {
    const groups = Map.groupBy(items, ({ group }) => group);
    return Array.from(groups, ([groupName, members]) => ({
      groupName,
      items: members.map(toItem),
    }));
  },
};

const toItem = ({ name, params, group, ...item }: ExpressionItemDto): ExpressionItem => ({
  value: group === EXPRESSION_CONSTANTS.VALID_VARIABLES_GROUP ? name : name + (params ?? ''),
  label: item.example ?? '',
  info: item.info ?? '',
  paste: item.paste,
  advancedCustomColumnSupport: item.supports_sql_runtime,
});
