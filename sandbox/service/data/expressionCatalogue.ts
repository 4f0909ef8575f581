/**
 * Lists the names that can be used in date expressions, and works out such an expression for a
 * given day. `evaluateExpression` strips the white space and hands the text to `evaluate`, which
 * calls itself for the argument in the brackets until it reaches `Today`.
 */
const VARIABLES = 'Valid Variables';
const DATES = 'Dates';

/**
 * `others` is spread last, so it replaces defaults such as `paste`, which is otherwise the name.
 */
const item = (name: string, example: string, group: string, others: object = {}) => ({
  ...{ name, example, group, paste: name, info: '', params: '', supports_sql_runtime: false },
  ...others,
});

export const expressions = [
  item('Today', 'The day on which it is looked at', VARIABLES),
  item('PayPeriodStart', 'First day of the pay period', VARIABLES),
  item('PayPeriodEnd', 'Last day of the pay period', VARIABLES),
  item('HireDate', 'When somebody was hired', 'Employee'),
];

export const functions = [
  item('AddDays', 'AddDays(Today, -14)', DATES, {
    params: '(date, days)',
    paste: 'AddDays(Today, 0)',
    info: 'Moves a date by a number of days, back with a minus sign.',
  }),
  item('StartOfMonth', 'StartOfMonth(Today)', DATES, {
    params: '(date)',
    paste: 'StartOfMonth(Today)',
  }),
  item('Today', 'The day on which it is looked at', VARIABLES),
  item('StartOfYear', 'StartOfYear(Today)', DATES, {
    params: '(date)',
    paste: 'StartOfYear(Today)',
  }),
];

/** The date that an expression gives, or what is wrong with it. */
export function evaluateExpression(expression: string, today: Temporal.PlainDate) {
  const text = expression.replace(/\s/g, '');
  const result = evaluate(text, today);
  if (result) return { result: result.toString() };
  // Only the leading word is looked up: `Foo(Today)` gives a message, but `AddDays(Today)` gives
  // an empty object.
  const [name] = /^\w+/.exec(text) ?? [];
  return name && !/^(?:Today|AddDays|StartOfMonth|StartOfYear)$/.test(name)
    ? { messages: [{ text: `Nobody knows "${name}".` }] }
    : {};
}

function evaluate(text: string, today: Temporal.PlainDate): Temporal.PlainDate | undefined {
  if (text === 'Today') return today;
  // The lazy `inner` grows until the rest fits, so in `AddDays(StartOfMonth(Today),-14)` it is
  // `StartOfMonth(Today)`. For 2026-03-18 that gives 2026-03-01, then 2026-02-15.
  const [, name = '', inner = '', days] = /^(\w+)\((.+?)(?:,(-?\d+))?\)$/.exec(text) ?? [];
  const date = inner ? evaluate(inner, today) : undefined;
  if (!date) return undefined;
  if (name === 'AddDays' && days) return date.add({ days: Number(days) });
  if (name === 'StartOfMonth') return date.with({ day: 1 });
  return name === 'StartOfYear' ? date.with({ month: 1, day: 1 }) : undefined;
}
