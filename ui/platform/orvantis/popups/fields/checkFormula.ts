import { localize } from '@tovu/i18n';
import type { TableApi, TableFieldDescription } from '../../contract/TableApi';
import { FormulaError } from '../../engine/parseFormula';
import { describeFormulaError } from '../../engine/readFormula';
import './texts';

export interface FormulaCheck {
  /** Why the formula can't be stored, and where that stands. */
  error?: { message: string; position: number };
  /** It can be stored, but has no values for now. */
  warning?: string;
}

/** @param uniqueName of the metric that the formula is for, if the table has it already. */
export function checkFormula(
  formula: string,
  tableApi: Pick<TableApi, 'readFormula' | 'getAllMeasures'>,
  uniqueName?: string,
): FormulaCheck {
  // An empty text is 0, too.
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

/** Whether a metric takes its values from another one, be it through others. */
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
