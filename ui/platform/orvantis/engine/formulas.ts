import type { PivotSliceMeasure } from '../contract/tableRecords';
import { type Formula, FormulaError, listReferences, parseFormula } from './parseFormula';

interface Definition {
  measure: PivotSliceMeasure;
  formula?: Formula;
  error?: FormulaError;
}

/** The calculated metrics of a table, which may refer to each other. */
export class PivotFormulas {
  private readonly definitions = new Map<string, Definition>();

  constructor(measures: readonly PivotSliceMeasure[]) {
    for (const measure of measures) {
      if (measure.formula) this.definitions.set(measure.uniqueName, readDefinition(measure));
    }
    // All are judged first: each metric of a circle refers to itself.
    const circular = [...this.definitions.values()].filter(
      ({ measure, formula }) => formula && this.refersTo(formula, measure.uniqueName),
    );
    for (const definition of circular) {
      definition.formula = undefined;
      definition.error = new FormulaError('circular', 0, definition.measure.uniqueName);
    }
  }

  find(uniqueName: string) {
    return this.definitions.get(uniqueName)?.measure;
  }

  /** Absent when it can't be worked out. */
  getFormula(uniqueName: string) {
    return this.definitions.get(uniqueName)?.formula;
  }

  /** Why the cells of a metric are empty; it may lie in a metric that it refers to. */
  getError(uniqueName: string): FormulaError | undefined {
    const { error, formula } = this.definitions.get(uniqueName) ?? {};
    if (error || !formula) return error;
    for (const { uniqueName: name } of listReferences(formula)) {
      const inner = this.getError(name);
      if (inner) return inner;
    }
    return undefined;
  }

  /** Whether a formula takes a value from this metric, also through others. */
  refersTo(formula: Formula, uniqueName: string, seen = new Set<string>()): boolean {
    return listReferences(formula).some(({ uniqueName: name }) => {
      if (!this.definitions.has(name) && name !== uniqueName) return false;
      if (name === uniqueName) return true;
      if (seen.has(name)) return false;
      seen.add(name);
      const next = this.getFormula(name);
      return Boolean(next && this.refersTo(next, uniqueName, seen));
    });
  }
}

function readDefinition(measure: PivotSliceMeasure): Definition {
  try {
    return { measure, formula: parseFormula(measure.formula ?? '') };
  } catch (error) {
    if (error instanceof FormulaError) return { measure, error };
    throw error;
  }
}
