/*
 * Turns the text of a formula into a tree that can be evaluated, or throws a `FormulaError` with
 * the place of the fault. The text is first split into tokens, closed by an "end" token. Nested
 * functions then read them through one shared index, `next`: `readOperation` goes from the weakest
 * operators to the strongest, then hands over to `readSigned`, `readValue` and `readCall`, which
 * start again at the weakest level inside brackets and arguments. `listReferences` walks a
 * finished tree to collect the metrics it needs.
 */
import { PIVOT_AGGREGATIONS } from '../contract/aggregations';
import type { MetricKey } from '../contract/tableRecords';

export type FormulaOperator =
  '+' | '-' | '*' | '/' | '^' | '=' | '!=' | '<' | '>' | '<=' | '>=' | 'and' | 'or';

/**
 * Derived from the keys of `ARGUMENT_COUNTS`, so a new function starts with an entry there.
 */
export type FormulaFunction = keyof typeof ARGUMENT_COUNTS;

export type Formula =
  | { kind: 'number'; value: number }
  /** The value of the cell to which a condition applies. */
  | { kind: 'cell' }
  /** A field with its aggregation, or another calculated metric without one. */
  | { kind: 'reference'; metric: MetricKey }
  | { kind: 'operation'; operator: FormulaOperator; left: Formula; right: Formula }
  | { kind: 'call'; name: FormulaFunction; parts: Formula[] };

/**
 * The parser throws the first six. The last three concern references between metrics, which
 * `PivotFormulas` judges once the formulas are parsed.
 */
export type FormulaFault =
  | 'unexpected'
  | 'unfinished'
  | 'unclosedName'
  | 'unknownFunction'
  | 'missingField'
  | 'argumentCount'
  | 'circular'
  | 'unknownField'
  | 'brokenMetric';

export class FormulaError extends Error {
  readonly fault: FormulaFault;
  /**
   * Offset in the formula's text, counted from 0.
   */
  readonly position: number;
  /** The part of the formula at `position`. */
  readonly piece: string;

  constructor(fault: FormulaFault, position: number, piece = '') {
    super(`${fault} at ${position}`);
    this.fault = fault;
    this.position = position;
    this.piece = piece;
  }
}

/** The functions with the minimum and maximum number of their arguments. */
const ARGUMENT_COUNTS = {
  if: { fewest: 2, most: 3 },
  abs: { fewest: 1, most: 1 },
  min: { fewest: 1, most: Number.POSITIVE_INFINITY },
  max: { fewest: 1, most: Number.POSITIVE_INFINITY },
  and: { fewest: 1, most: Number.POSITIVE_INFINITY },
  or: { fewest: 1, most: Number.POSITIVE_INFINITY },
  isnan: { fewest: 1, most: 1 },
};

/**
 * Some names, such as "min", are both an aggregation and a function. `readCall` decides between
 * them by the argument.
 */
const AGGREGATIONS: ReadonlySet<string> = new Set(Object.values(PIVOT_AGGREGATIONS));

/** The operators by precedence, lowest first. Those in one line are evaluated from left to right. */
const OPERATORS: readonly FormulaOperator[][] = [
  ['or'],
  ['and'],
  ['=', '!=', '<', '>', '<=', '>='],
  ['+', '-'],
  ['*', '/'],
];

/**
 * The sticky flag makes each match start where the last one ended, so nothing is skipped unseen.
 * Longer signs stand before their first character, or "<=" would be read as "<" and "=". The last
 * group catches any character that fits nowhere else.
 */
const TOKEN =
  /\s*(?:(\d+\.?\d*(?:e[+-]?\d+)?|\.\d+(?:e[+-]?\d+)?)|"([^"]*)"|(#value\b|%?[a-z]+)|(==|!=|<=|>=|[-+*/^=<>(),])|(\S))/iy;

interface Token {
  kind: 'number' | 'name' | 'word' | 'sign' | 'end';
  text: string;
  position: number;
}

/** Throws a `FormulaError` at the first thing that it can't read. */
export function parseFormula(text: string): Formula {
  // A stored formula may be something other than a text.
  if (typeof text !== 'string') throw new FormulaError('unfinished', 0);
  const tokens = readTokens(text);
  let next = 0;

  // The "end" token is never consumed, so there is a token to look at even after the last piece of
  // text.
  const peek = () => tokens[next]!;
  const isAt = (sign: string) => peek().kind === 'sign' && peek().text === sign;

  function refuse({ kind, position, text: piece } = peek()): never {
    throw new FormulaError(kind === 'end' ? 'unfinished' : 'unexpected', position, piece);
  }

  function expect(sign: string) {
    if (!isAt(sign)) refuse();
    next++;
  }

  // Looping over one level while reading the right side one level higher groups from the left: 10
  // - 4 - 3 is (10 - 4) - 3 = 3.
  function readOperation(strength: number): Formula {
    if (strength === OPERATORS.length) return readSigned();
    let left = readOperation(strength + 1);
    for (;;) {
      const { kind, text: found } = peek();
      const operator = OPERATORS[strength]!.find((known) => known === found);
      // The kind matters because a quoted field name may be "and" or "+", which is no operator.
      if (!operator || (kind !== 'sign' && kind !== 'word')) return left;
      next++;
      left = { kind: 'operation', operator, left, right: readOperation(strength + 1) };
    }
  }

  /** Powers are evaluated before signs: -2^2 is -4. */
  function readSigned(): Formula {
    if (isAt('+')) {
      next++;
      return readSigned();
    }
    if (isAt('-')) {
      next++;
      // The tree has no kind for signs, so a minus becomes a multiplication by -1.
      const left: Formula = { kind: 'number', value: -1 };
      return { kind: 'operation', operator: '*', left, right: readSigned() };
    }
    const base = readValue();
    if (!isAt('^')) return base;
    next++;
    // Reading the exponent with `readSigned` allows 2 ^ -1 and groups powers from the right: 2 ^ 3
    // ^ 2 is 2 ^ 9 = 512.
    return { kind: 'operation', operator: '^', left: base, right: readSigned() };
  }

  function readValue(): Formula {
    const token = peek();
    if (token.kind === 'number') {
      next++;
      return { kind: 'number', value: Number(token.text) };
    }
    if (token.kind === 'name') {
      next++;
      return { kind: 'reference', metric: { uniqueName: token.text } };
    }
    if (isAt('(')) {
      next++;
      const inner = readOperation(0);
      expect(')');
      return inner;
    }
    if (token.kind !== 'word') refuse();
    next++;
    return token.text === '#value' ? { kind: 'cell' } : readCall(token);
  }

  function readCall({ text: name, position }: Token): Formula {
    const isAggregation = AGGREGATIONS.has(name);
    if (!isAggregation && !isFunction(name)) {
      throw new FormulaError('unknownFunction', position, name);
    }
    expect('(');
    // min("x") is the lowest value of a field, min("a", "b") the lower one of two metrics.
    const isField = peek().kind === 'name' && tokens[next + 1]!.text === ')';
    if (isAggregation && isField) {
      const metric = { uniqueName: peek().text, aggregation: name };
      next += 2;
      return { kind: 'reference', metric };
    }
    if (!isFunction(name)) {
      // "sum(" is merely unfinished, whereas "sum(5)" lacks a field.
      if (peek().kind === 'end') refuse();
      throw new FormulaError('missingField', peek().position, name);
    }
    // The first argument is read unconditionally, so "max()" is refused at its closing bracket.
    const parts = [readOperation(0)];
    while (isAt(',')) {
      next++;
      parts.push(readOperation(0));
    }
    const end = peek();
    expect(')');
    const { fewest, most } = ARGUMENT_COUNTS[name];
    if (parts.length < fewest || parts.length > most) {
      throw new FormulaError('argumentCount', end.position, name);
    }
    return { kind: 'call', name, parts };
  }

  const formula = readOperation(0);
  // Catches what remains after a complete formula, such as the 2 in "1 2".
  if (peek().kind !== 'end') refuse();
  return formula;
}

/**
 * `Object.hasOwn` keeps inherited names such as "constructor" from passing as functions.
 */
const isFunction = (name: string): name is FormulaFunction => Object.hasOwn(ARGUMENT_COUNTS, name);

function readTokens(text: string) {
  const tokens: Token[] = [];
  // The expression is shared between calls, and an error thrown below leaves its index in the
  // middle of a text.
  TOKEN.lastIndex = 0;
  for (let found = TOKEN.exec(text); found; found = TOKEN.exec(text)) {
    const [whole = '', number, name, word, sign = '', other] = found;
    // The match includes leading spaces, which don't count: in "1 2" the second match starts at 1,
    // but its position is 2.
    const position = found.index + whole.length - whole.trimStart().length;
    // A quote only gets here if no closing one follows, as the pattern for names comes first.
    if (other)
      throw new FormulaError(other === '"' ? 'unclosedName' : 'unexpected', position, other);
    if (number) tokens.push({ kind: 'number', text: number, position });
    else if (name !== undefined) tokens.push({ kind: 'name', text: name, position });
    else if (word) tokens.push({ kind: 'word', text: word.toLowerCase(), position });
    else tokens.push({ kind: 'sign', text: sign === '==' ? '=' : sign, position });
  }
  tokens.push({ kind: 'end', text: '', position: text.length });
  return tokens;
}

/** The metrics that a formula uses, without duplicates. */
export function listReferences(formula: Formula): MetricKey[] {
  const found = new Map<string, MetricKey>();
  const visit = (part: Formula) => {
    if (part.kind === 'reference') {
      // The aggregation is part of the key, so sum("x") and min("x") are two entries.
      found.set(JSON.stringify([part.metric.uniqueName, part.metric.aggregation]), part.metric);
    } else if (part.kind === 'operation') {
      visit(part.left);
      visit(part.right);
    } else if (part.kind === 'call') {
      part.parts.forEach(visit);
    }
  };
  visit(formula);
  return [...found.values()];
}
