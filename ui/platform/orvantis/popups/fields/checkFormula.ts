import { localize } from '@tovu/i18n';
import type { TableApi, TableFieldDescription } from '../../contract/TableApi';
import { FormulaError } from '../../engine/parseFormula';
import { describeFormulaError } from '../../engine/readFormula';
import './texts';

export interface FormulaCheck {
  /** The reason why the formula can't be stored, and the position of the error. */
  error?: { message: string; position: number };
  /** Set if the formula can be stored, but currently has no values. */
  warning?: string;
}

/** @param uniqueName the metric to which the formula belongs, if the table contains it already. */
export function checkFormula(
  formula: string,
  tableApi: Pick<TableApi, 'readFormula' | 'getAllMeasures'>,
  uniqueName?: string,
): FormulaCheck {
  // An empty text is converted to 0, so this check covers empty formulas, too.
  if (!Number.isNaN(Number(formula))) {
    const message = localize('reports.pivotPopups.calculatedMetric.messageEmpty');
    return { error: { message, position: formula.length } };
  }
  const { error, references } = tableApi.readFormula(formula);
  if (error) return { error };

  const fields = new Map(tableApi.getAllMeasures().map((field) => [field.uniqueName, field]));
  const names = [...new Set(references.map((reference) => reference.uniqueName))];
  const circular = names.find((name) => leadsTo(name, uniqueName, fields, tableApi));
  if (circular !== undefined) {
    const fault = new FormulaError('circular', formula.indexOf(`"${circular}"`), circular);
    return { error: describeFormulaError(fault, (name) => fields.get(name)?.name ?? name) };
  }
  return { warning: describeMissing(names.filter((name) => !fields.has(name))) };
}

/** Whether a metric's formula uses another metric, directly or through further metrics. */
function leadsTo(
  name: string,
  wanted: string | undefined,
  fields: ReadonlyMap<string, TableFieldDescription>,
  tableApi: Pick<TableApi, 'readFormula'>,
  seen = new Set<string>(),
): boolean {
  if (name === wanted) return true;
  const formula = fields.get(name)?.formula;
  if (!formula || seen.has(name)) return false;
  seen.add(name);
  return tableApi
    .readFormula(formula)
    .references.some((reference) => leadsTo(reference.uniqueName, wanted, fields, tableApi, seen));
}

function describeMissing(names: readonly string[]) {
  if (!names.length) return undefined;
  return names.length === 1
    ? localize('reports.pivotPopups.calculatedMetric.messageNotRequiredMetric', {
        metricName: names[0],
      })
    : localize('reports.pivotPopups.calculatedMetric.messageNotRequiredMetrics', {
        metricNames: names.join(', '),
      });
}
