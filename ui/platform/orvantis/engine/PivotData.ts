/** A value from the report. `null` stands for all kinds of empty values. */
export type MemberValue = string | number | boolean | null;

/** A field of the report, and where its value stands in a row. */
export interface PivotDataField {
  uniqueName: string;
  /** Where a row has the field's value. `undefined` if the rows don't contain the field. */
  position?: number;
  /** The field's different values, in the order that the report defines. */
  uniqueSortedValues?: readonly unknown[];
}

/** The values of one field: a list of the different ones and, for each row, the index of its value. */
export class PivotColumn {
  readonly members: MemberValue[] = [];
  readonly uniqueSortedValues?: readonly unknown[];
  codes = new Int32Array(1024);
  rowCount = 0;
  private readonly known = new Map<MemberValue, number>();
  private numbers = new Float64Array(0);
  private measuredCount = 0;
  private decimalFactor = 0;

  constructor(uniqueSortedValues?: readonly unknown[]) {
    this.uniqueSortedValues = uniqueSortedValues;
  }

  add(member: MemberValue) {
    if (this.rowCount === this.codes.length) {
      const longer = new Int32Array(this.rowCount * 2);
      longer.set(this.codes);
      this.codes = longer;
    }
    this.codes[this.rowCount++] = this.getCode(member);
  }

  /** Fills an empty column with a member for each member of another column. Both have the same rows. */
  fillLike({ codes, rowCount }: PivotColumn, members: readonly MemberValue[]) {
    const ownCodes = members.map((member) => this.getCode(member));
    this.codes = codes.map((code) => ownCodes[code]!);
    this.rowCount = rowCount;
  }

  /** The field's different values as numbers, or NaN for those that aren't numbers. */
  getNumbers() {
    if (this.numbers.length < this.members.length) {
      this.numbers = Float64Array.from(this.members, toNumber);
    }
    return this.numbers;
  }

  /** 10 to the power of the numbers' decimal places, or 0 if there are too many for exact results. */
  getDecimalFactor() {
    const numbers = this.getNumbers();
    if (this.measuredCount !== numbers.length) {
      this.measuredCount = numbers.length;
      this.decimalFactor = findDecimalFactor(numbers);
    }
    return this.decimalFactor;
  }

  private getCode(member: MemberValue) {
    const known = this.known.get(member);
    if (known !== undefined) return known;
    const code = this.members.length;
    this.known.set(member, code);
    this.members.push(member);
    return code;
  }
}

function findDecimalFactor(numbers: Float64Array) {
  const finite = numbers.filter(Number.isFinite);
  const largest = finite.reduce((max, value) => Math.max(max, Math.abs(value)), 1);
  for (let factor = 1; factor * largest < 1e13; factor *= 10) {
    if (finite.every((value) => isWhole(value * factor))) return factor;
  }
  return 0;
}

const isWhole = (value: number) =>
  Math.abs(value - Math.round(value)) <= Math.abs(value) * Number.EPSILON * 2;

const DATE_PART = /^(.*)Split\.(Year|Month|Day)$/s;
const DATE_PART_PLACES: Record<string, [number, number]> = {
  Year: [0, 4],
  Month: [5, 7],
  Day: [8, 10],
};

/** The rows of a report as columns, filled page by page. */
export class PivotData {
  rowCount = 0;
  readonly fields: readonly PivotDataField[];
  private readonly columns: Map<string, PivotColumn>;
  private readonly dateParts = new Map<string, PivotColumn>();
  private readonly emptyValues: ReadonlySet<unknown>;

  /** @param emptyValues what the report writes where it has no value. */
  constructor(fields: readonly PivotDataField[], emptyValues: readonly unknown[] = []) {
    this.fields = fields;
    this.columns = new Map(
      fields.map((field) => [field.uniqueName, new PivotColumn(field.uniqueSortedValues)]),
    );
    this.emptyValues = new Set(['', ...emptyValues]);
  }

  addPage(rows: readonly { values: readonly unknown[] }[]) {
    for (const { uniqueName, position = -1 } of this.fields) {
      const column = this.columns.get(uniqueName);
      for (const { values } of rows) column?.add(this.toMember(values[position]));
    }
    this.rowCount += rows.length;
  }

  /** Also finds parts of dates, such as "birthdaySplit.Month". `undefined` if the report lacks the field. */
  getColumn(uniqueName: string): PivotColumn | undefined {
    return this.columns.get(uniqueName) ?? this.getDatePart(uniqueName);
  }

  private getDatePart(uniqueName: string) {
    const [, dateName = '', part = ''] = DATE_PART.exec(uniqueName) ?? [];
    const dates = this.columns.get(dateName);
    if (!dates) return undefined;
    const known = this.dateParts.get(uniqueName);
    if (known?.rowCount === dates.rowCount) return known;
    const column = new PivotColumn();
    column.fillLike(
      dates,
      dates.members.map((date) => readDatePart(date, part)),
    );
    this.dateParts.set(uniqueName, column);
    return column;
  }

  private toMember(value: unknown): MemberValue {
    if (this.emptyValues.has(value) || Number.isNaN(value)) return null;
    return typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean'
      ? value
      : null;
  }
}

function readDatePart(date: MemberValue, part: string) {
  if (typeof date !== 'string' || !/^\d{4}-\d\d-\d\d/.test(date)) return null;
  return Number(date.slice(...DATE_PART_PLACES[part]!));
}

function toNumber(member: MemberValue) {
  if (typeof member === 'number') return member;
  return typeof member === 'string' && member.trim() ? Number(member) : Number.NaN;
}

/** The name of a field's value in filters, sorting and expanded groups: the same in every language. */
export function getMemberName(member: MemberValue) {
  return member === null ? '' : String(member);
}
