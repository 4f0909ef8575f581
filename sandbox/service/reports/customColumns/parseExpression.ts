import type { Value } from '../engine/reportTypes';
import { isEmpty } from '../engine/valueKinds';
import { ExpressionFault, type Kind } from './ExpressionFault';
import { FUNCTIONS, OPERATORS, type Operation } from './operations';

/** A part of an expression, worked out for each row. */
export interface Term<Row> {
  kind: Kind;
  read: (row: Row) => Value;
}

export interface ExpressionScope<Row> {
  /** What a name without brackets stands for. */
  findName: (name: string) => Term<Row> | undefined;
  isAdvanced?: boolean;
}

/** From the loosest to the closest. */
const LEVELS = [
  ['=', '<>', '<', '>', '<=', '>='],
  ['+', '-'],
  ['*', '/'],
];

/** Reads an expression, or throws an `ExpressionFault` that tells what is wrong with it. */
export function parseExpression<Row>(expression: string, scope: ExpressionScope<Row>): Term<Row> {
  const tokens = listTokens(expression);
  let place = 0;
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
    if (/^\d/.test(token)) return { kind: 'number', read: () => Number(token) };
    if (/^["']/.test(token)) return { kind: 'text', read: () => token.slice(1, -1) };
    if (!/^[\p{L}_]/u.test(token)) throw new ExpressionFault('misplaced', token);
    return skip('(') ? readCall(token) : readName(token);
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
      do terms.push(readLevel(0));
      while (skip(','));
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

/** Numbers, texts in quotation marks, names, and signs. */
function listTokens(expression: string) {
  const pattern = /\d+(?:\.\d+)?|"[^"]*"|'[^']*'|["'].*|[\p{L}_][\p{L}\d_]*|<=|>=|<>|\S/gsu;
  const tokens = expression.match(pattern) ?? [];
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
    read: (row) => {
      const values = terms.map(({ read }) => read(row) ?? null);
      if (!isForEmpty && values.some(isEmpty)) return null;
      const result = calculate(run, values);
      return typeof result === 'number' && !Number.isFinite(result) ? null : result;
    },
  };
}

/** There is no February 30th, and no date after a million years. */
function calculate(run: Operation['run'], values: readonly Value[]) {
  try {
    return run(...values);
  } catch (error) {
    if (error instanceof RangeError) return null;
    throw error;
  }
}
