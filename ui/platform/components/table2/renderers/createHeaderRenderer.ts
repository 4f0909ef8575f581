import { isNumber } from '../../../core/numbers/numberUtils';
import { readField } from '../../table/TableColumn';
import { HeaderCellContent, type HeaderRendererConfig } from '../cells/HeaderCellContent';
import { isMobileWidth } from '../comparisonTable/comparisonSizes';

interface HeaderRendererOptions {
  config: HeaderRendererConfig;
  /** All items that are compared. */
  data: readonly object[];
}

/** Creates the renderer for the column headers of the items that a table compares. */
export function createHeaderRenderer({ config, data }: HeaderRendererOptions) {
  const currencyModifiers = getCurrencySize(config.currencyValue, data);
  return ({ dataItem, width }: { dataItem: object; width?: number }) => ({
    content: {
      Component: HeaderCellContent,
      componentProps: { ...config, currencyModifiers, dataItem, isMobile: isMobileWidth(width) },
    },
  });
}

/** The longest amount in the headers determines the text size of all amounts there. */
export function getCurrencySize(
  currencyValue: HeaderRendererConfig['currencyValue'],
  data: readonly object[],
) {
  if (!currencyValue) return undefined;
  const amounts = data.map((item) => readField(item, currencyValue.key)).filter(isNumber);
  const digits = amounts.length > 0 ? Math.max(...amounts).toFixed(0).length : 2;
  const total = digits + (currencyValue.settings?.decimalLength || 2);
  if (total > 9) return 'm-small';
  return total > 6 ? 'm-medium' : undefined;
}
