import type { Value } from '../engine/reportTypes';
import { isEmpty } from '../engine/valueKinds';
import { ExpressionFault, type Kind } from './ExpressionFault';
import { FUNCTIONS, OPERATORS, type Operation } from './operations';

/** A part of a custom column's expression, calculated for each row of the report. */
export interface Term<Row> {
  kind: Kind;
  read: (row: Row) => Value;
  /** Returns the currency, if this part of the expression is an amount of money. */
  getCurrency?: (row: Row) => string;
}

export interface ExpressionScope<Row> {
  /** Finds what a name without parentheses stands for in an expression, such as a column. */
  findName: (name: string) => Term<Row> | undefined;
  /** Headers of columns, which expressions can contain as they are, even with spaces. */
  labels?: readonly string[];
  isAdvanced?: boolean;
}

/** Operators by precedence, the lowest first. */
const LEVELS = [
  ['=', '<>', '<', '>', '<=', '>='],
  ['+', '-'],
  ['*', '/'],
];

/** Reads an expression, or throws an `ExpressionFault` that tells what is wrong with it. */
export function parseExpression<Row>(expression: string, scope: ExpressionScope<Row>): Term<Row> {
  const tokens = listTokens(expression, scope.labels);
  let place = 0;
  /** How many function calls surround the current token. */
  let depth = 0;
  const next = () => {
    const token = tokens[place++];
    if (token === undefined) throw new ExpressionFault('endsEarly');
    return token;
  };
  const skip = (token: string) => {
    const isThere = tokens[place] === token;
    if (isThere) place += 1;
    return isThere;
  };
  const close = () => {
    if (skip(')')) return;
    const token = tokens[place];
    throw token === undefined
      ? new ExpressionFault('openBracket')
      : new ExpressionFault('misplaced', token);
  };

  const readLevel = (level: number): Term<Row> => {
    const operators = LEVELS[level];
    if (!operators) return readValue();
    let term = readLevel(level + 1);
    while (operators.includes(tokens[place] ?? '')) {
      const operator = next();
      term = apply(operator, OPERATORS[operator], [term, readLevel(level + 1)]);
    }
    return term;
  };

  const readValue = (): Term<Row> => {
    const token = next();
    if (token === '-') return apply(token, OPERATORS[token], [readValue()]);
    if (token === '(') {
      const term = readLevel(0);
      close();
      return term;
    }
    if (/^\d/.test(token)) return readNumber(token);
    if (/^["']/.test(token)) return { kind: 'text', read: () => token.slice(1, -1) };
    if (!/^[\p{L}_]/u.test(token)) throw new ExpressionFault('misplaced', token);
    return skip('(') ? readCall(token) : readName(token);
  };

  const readNumber = (digits: string): Term<Row> => {
    let number = digits;
    // Reads a comma as a decimal point, except in a function call, where it separates the arguments.
    if (!depth && tokens[place] === ',' && isFraction(digits, tokens[place + 1])) {
      place += 1;
      number += `.${next()}`;
    }
    return { kind: 'number', read: () => Number(number) };
  };

  const readName = (name: string) => {
    const term = scope.findName(name);
    if (!term) throw new ExpressionFault('unknownColumn', name);
    return term;
  };

  const readCall = (name: string) => {
    const called = Object.hasOwn(FUNCTIONS, name) ? FUNCTIONS[name] : undefined;
    if (!called) throw new ExpressionFault('unknownFunction', name);
    if (scope.isAdvanced && !called.isAdvanced) throw new ExpressionFault('onlyBasic', name);
    const terms: Term<Row>[] = [];
    if (!skip(')')) {
      depth += 1;
      do terms.push(readLevel(0));
      while (skip(','));
      depth -= 1;
      close();
    }
    const isCountRight = called.operations.some(
      ({ takes, rest }) =>
        terms.length === takes.length || (rest !== undefined && terms.length > takes.length),
    );
    if (!isCountRight) throw new ExpressionFault('wrongCount', name + called.params);
    return apply(name, called.operations, terms);
  };

  const whole = readLevel(0);
  const surplus = tokens[place];
  if (surplus !== undefined) throw new ExpressionFault('misplaced', surplus);
  return whole;
}

/** Whether a comma separates decimals, as in "1,5". "1,500" is refused, since it has two meanings. */
const isFraction = (digits: string, decimals = '') =>
  /^\d+$/.test(digits + decimals) && (decimals.length !== 3 || digits === '0');

/** Splits an expression into numbers, quoted texts, names and operators. */
function listTokens(expression: string, labels: readonly string[] = []) {
  const names = labels
    .filter((label) => /^\p{L}.*[^\p{L}\d_]/u.test(label) && !/ [-+*/=<>]+ /.test(label))
    // Longer names come first, since "Hours" is also the beginning of "Hours of last week".
    .sort((a, b) => b.length - a.length)
    .map((label) => `${label.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')}(?![\\p{L}\\d_])`);
  const signs = String.raw`\d+(?:\.\d+)?|"[^"]*"|'[^']*'|["'].*|[\p{L}_][\p{L}\d_]*|<=|>=|<>|\S`;
  const tokens = expression.match(new RegExp([...names, signs].join('|'), 'gsu')) ?? [];
  const open = tokens.find((token) => /^["']/.test(token) && !/^(["']).*\1$/s.test(token));
  if (open) throw new ExpressionFault('openText', open);
  return tokens;
}

function apply<Row>(
  name: string,
  operations: readonly Operation[] = [],
  terms: readonly Term<Row>[],
): Term<Row> {
  const kinds = terms.map(({ kind }) => kind);
  const fitting = operations.find(
    ({ takes, rest }) =>
      kinds.length >= takes.length && kinds.every((kind, index) => kind === (takes[index] ?? rest)),
  );
  if (!fitting) throw new ExpressionFault('wrongKinds', name, kinds);
  const { gives, isForEmpty, run } = fitting;
  return {
    kind: gives,
    getCurrency: gives === 'number' ? findCurrency(name, terms) : undefined,
    read: (row) => {
      const values = terms.map(({ read }) => read(row) ?? null);
      if (!isForEmpty && values.some(isEmpty)) return null;
      const result = calculate(run, values);
      return typeof result === 'number' && !Number.isFinite(result) ? null : result;
    },
  };
}

/** The currency of a result: that of the amounts, but none if money is divided by money. */
function findCurrency<Row>(name: string, terms: readonly Term<Row>[]) {
  if (name === '/' && terms[1]?.getCurrency) return undefined;
  return terms.find(({ getCurrency }) => getCurrency)?.getCurrency;
}

/** The result of an operation. Dates that don't exist or are out of range become null. */
function calculate(run: Operation['run'], values: readonly Value[]) {
  try {
    return run(...values);
  } catch (error) {
    if (error instanceof RangeError) return null;
    throw error;
  }
}
