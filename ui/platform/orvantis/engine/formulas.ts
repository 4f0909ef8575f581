import type { PivotSliceMeasure } from '../contract/tableRecords';
import { type Formula, FormulaError, listReferences, parseFormula } from './parseFormula';

interface Definition {
  measure: PivotSliceMeasure;
  formula?: Formula;
  error?: FormulaError;
  isJudged?: boolean;
}

/** The calculated metrics of a table, which may refer to each other. */
export class PivotFormulas {
  private readonly definitions = new Map<string, Definition>();

  constructor(
    measures: readonly PivotSliceMeasure[],
    private readonly hasField: (uniqueName: string) => boolean,
  ) {
    for (const measure of measures) {
      if (measure.formula) this.definitions.set(measure.uniqueName, readDefinition(measure));
    }
    for (const definition of this.definitions.values()) this.judge(definition, new Set());
  }

  find(uniqueName: string) {
    return this.definitions.get(uniqueName)?.measure;
  }

  /** `undefined` if the formula can't be calculated. All cells of the metric are then empty. */
  getFormula(uniqueName: string) {
    const { error, formula } = this.definitions.get(uniqueName) ?? {};
    return error ? undefined : formula;
  }

  /** The reason why a metric's cells are empty, and the position of the error in its formula. */
  getError(uniqueName: string) {
    return this.definitions.get(uniqueName)?.error;
  }

  /** @param path the metrics whose formulas refer to this metric. A reference to one of them is circular. */
  private judge(definition: Definition, path: ReadonlySet<string>) {
    const { formula, measure, isJudged } = definition;
    if (!formula || isJudged) return definition.error;
    definition.isJudged = true;
    const names = new Set(path).add(measure.uniqueName);
    for (const { uniqueName: name } of listReferences(formula)) {
      const position = measure.formula?.indexOf(`"${name}"`) ?? 0;
      const inner = this.definitions.get(name);
      if (names.has(name)) definition.error = new FormulaError('circular', position, name);
      else if (inner) {
        const fault = this.judge(inner, names)?.fault;
        definition.error =
          fault && new FormulaError(fault === 'circular' ? fault : 'brokenMetric', position, name);
      } else if (!this.hasField(name)) {
        definition.error = new FormulaError('unknownField', position, name);
      }
      if (definition.error) break;
    }
    return definition.error;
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
