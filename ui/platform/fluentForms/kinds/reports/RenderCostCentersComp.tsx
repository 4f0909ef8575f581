import { useMemo } from 'react';
import { LimitCostCenterListControl } from '../../../app/common/popups/costCenters/lists/LimitCostCenterListControl';
import { CostCenterSelect } from '../../../components/costCenters/CostCenterSelect';
import { CostCenterProvider } from '../../../services/costCenters/CostCenterProvider';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { READ_ONLY_FORMATTERS } from '../../frame/readOnlyFormatters';

type Id = string | number;

/** A cost center, or a saved list of them. */
interface Choice {
  id?: Id | null;
  name?: string;
  display_name?: string;
}

interface Settings {
  /** "LIST" to choose a saved list in place of a cost center. */
  type?: 'ROOT' | 'LIST';
  /** Which of the company's cost center trees to use, by its number. */
  index?: Id;
  /** Searches the cost centers. By default, the field creates a provider from the settings below. */
  costCenterProvider?: CostCenterProvider;
  ein?: Id;
  limitcc?: boolean;
  isExpenseAttribute?: boolean;
  expenseAttributeId?: Id | null;

  /** Whether the user can add saved lists of cost centers. */
  canAdd?: boolean;
  canEdit?: boolean;
  canView?: boolean;
  ownerId?: Id;
  onDelete?: () => void;
}

type Renderer = RendererProps<Choice | null, Settings>;

function CostCenterInput({ input, settings }: Renderer) {
  const { index, ein, limitcc = false, isExpenseAttribute, expenseAttributeId } = settings;
  const own = useMemo(
    () =>
      new CostCenterProvider({
        costCenterIndex: index,
        ein,
        limitcc,
        isExpenseAttribute,
        expenseAttributeId,
      }),
    [index, ein, limitcc, isExpenseAttribute, expenseAttributeId],
  );
  const { costCenterProvider = own } = settings;
  const { costCenterIndex } = costCenterProvider;
  return (
    <CostCenterSelect
      {...input}
      key={costCenterIndex}
      name={String(costCenterIndex ?? '')}
      costCenterProvider={costCenterProvider}
      onChange={input.onChange}
    />
  );
}

function ListInput({ input, settings }: Renderer) {
  const { index = '', ownerId, canAdd, canEdit, canView, onDelete } = settings;
  const { value, label, isReadOnly, ...field } = input;
  return (
    <LimitCostCenterListControl
      {...field}
      canAdd={canAdd}
      canEdit={canEdit}
      canView={canView}
      onDelete={onDelete}
      ccIndex={index}
      ccLabel={label}
      ccData={{ ...value, id: value?.id ?? undefined }}
      filter={{ owner_id: ownerId }}
      onChange={(list) => input.onChange(list.id === undefined ? null : list)}
    />
  );
}

export const RenderCostCentersComp = buildFieldComponent<Choice | null, Settings>({
  name: 'RenderCostCentersComp',
  formatReadOnlyValue: READ_ONLY_FORMATTERS.DEFAULT,
  Component: (renderer) =>
    renderer.settings.type === 'LIST' ? (
      <ListInput {...renderer} />
    ) : (
      <CostCenterInput {...renderer} />
    ),
});
