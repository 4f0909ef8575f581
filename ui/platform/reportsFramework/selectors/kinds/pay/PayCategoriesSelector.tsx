/*
 * Lets the user pick several pay categories, which a report stores as one comma-separated text of
 * ids. The component splits that text, looks up a name for each id among the loaded categories,
 * and joins the ids again on a change. The lookup searches through the same loading function, so
 * both sources give ids as texts.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { createMultiLookup } from '../../../../components/lookups/entities/createLookup';
import { searchOnService } from '../../../../components/lookups/entities/LookupKind';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { type PayCategory, PayCategoryService } from '../../../../services/lookups/timeLookups';
import { readIds, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import './texts';

/**
 * Only the id is certain, since the name may not have been loaded or found.
 */
type ChosenCategory = Pick<PayCategory, 'id'> & Partial<PayCategory>;

/**
 * `findCategories` can be named here, above its definition, because function declarations are
 * hoisted.
 */
const PayCategoriesLookup = createMultiLookup<PayCategory, ChosenCategory, object>(
  'PayCategoriesLookup',
  {
    valueField: 'id',
    labelField: 'display_name',
    toRow: (category) => category,
    toValue: ({ id, display_name }) => ({ id, display_name }),
    scope: [],
    describeTable: () => ({
      rowKey: 'id',
      highlightColumns: ['display_name'],
      columns: [
        {
          name: 'display_name',
          label: localize('core.name'),
          isWidthByContent: true,
          isSortable: true,
        },
        { name: 'description', label: localize('core.description'), isSortable: true },
      ],
    }),
    ...searchOnService<PayCategory, object>({
      getFilter: () => undefined,
      load: findCategories,
    }),
  },
  () => ({
    itemsPlaceholder: localize('reports.nPayCategoriesSelected'),
    popupTitle: localize('employee.rateTable.payCategory'),
  }),
);

/** Pay categories whose ids are converted to texts, as reports store them. */
async function findCategories(search?: Parameters<typeof PayCategoryService.findPayCategories>[0]) {
  const { payCategories, totalCount } = await PayCategoryService.findPayCategories(search);
  // The chosen ids come from a text and are compared with `===`, so a numeric id would never match
  // its row.
  return {
    rows: payCategories.map((category) => ({ ...category, id: readText(category.id) })),
    total: totalCount,
  };
}

/**
 * Defined outside the component, so `useAsync` gets the same function on each render.
 */
const loadNames = () => findCategories();

/** Selects pay categories. A report stores only their ids, so their names are loaded. */
export function PayCategoriesSelector({ label, parameters, onChange }: SelectorProps) {
  const { data } = useAsync(loadNames);
  const text = readText(parameters.PayCategories);
  // Depends on the stored text and the loaded data, so the list keeps its identity while neither
  // changes.
  const chosen = useMemo(() => {
    const ids = readIds(text);
    // A single id without a known name is shown as "Pay categories: 1". With "1,5", entries that
    // aren't found keep an undefined name, but their ids stay in the selection.
    const unknown = ids.length === 1 ? localize('reports.nPayCategoriesSelected', [1]) : undefined;
    return ids.map(
      (id): ChosenCategory =>
        data?.rows.find((row) => row.id === id) ?? { id, display_name: unknown },
    );
  }, [text, data]);
  return (
    <PayCategoriesLookup
      name="PAY_CATEGORY"
      ariaLabel={label}
      value={chosen}
      onChange={(categories) =>
        onChange({ PayCategories: (categories ?? []).map(({ id }) => id).join(',') })
      }
    />
  );
}
