/*
 * Offers the parts that an expression of a custom column can contain, and evaluates an expression
 * without any report row. The offered functions come from `FUNCTIONS`, the table in which the
 * parser also looks up calls, so an entry added there is offered here as well.
 */
import type { Language } from '../../data/languages';
import { ExpressionFault } from './ExpressionFault';
import { FUNCTIONS } from './operations';
import { parseExpression } from './parseExpression';

const VARIABLES = 'Valid Variables';

const item = (name: string, example: string, group: string, others: object = {}) => ({
  name,
  example,
  group,
  paste: name,
  info: '',
  params: '',
  supports_sql_runtime: false,
  ...others,
});

export const expressions = [
  item('Today', 'The day you view the report', VARIABLES),
  item('PayPeriodStart', 'First day of the pay period', VARIABLES),
  item('PayPeriodEnd', 'Last day of the pay period', VARIABLES),
  item('HireDate', 'When somebody was hired', 'Employee'),
];

export const functions = [
  ...Object.entries(FUNCTIONS).map(([name, { group, params, example, info, isAdvanced }]) =>
    item(name, example, group, {
      params,
      info,
      paste: `${name}()`,
      supports_sql_runtime: Boolean(isAdvanced),
    }),
  ),
  item('Today', 'The day you view the report', VARIABLES, { supports_sql_runtime: true }),
];

/** The date that an expression returns, or a message about its error. */
export function evaluateExpression(
  expression: string,
  today: Temporal.PlainDate,
  language: Language,
): { result?: string; messages?: { text: string }[] } {
  // Names that need a row, such as `HireDate`, aren't found here, so the parser throws a fault,
  // which becomes a message.
  const findName = (name: string) =>
    name === 'Today' ? { kind: 'date' as const, read: () => today.toString() } : undefined;
  try {
    const { kind, read } = parseExpression(expression, { findName });
    // Other kinds are still parsed for faults, but give an empty object. So does an impossible
    // date such as `Date(2027, 2, 30)`, which reads as null.
    const result = kind === 'date' ? read(undefined) : undefined;
    return result ? { result: String(result) } : {};
  } catch (error) {
    if (!(error instanceof ExpressionFault)) throw error;
    return { messages: [{ text: error.describe(language) }] };
  }
}
