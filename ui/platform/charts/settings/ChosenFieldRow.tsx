import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { SimpleComboBoxControl } from '../../components/comboBoxes/SimpleComboBoxControl';
import { SelectUnified } from '../../components/selection/SelectUnified';
import { SelectUnifiedControl } from '../../components/selection/SelectUnifiedControl';
import type { SelectEntry } from '../../components/selection/selectEntries';
import './ChartForm.css';

interface RowButton {
  label: string;
  trackingId?: string;
  onClick: () => void;
}

interface ChosenFieldRowProps {
  name: string;
  label: string;
  /** The id of the column that is selected for the chart. */
  value: string;
  options: readonly SelectEntry[];
  isRequired?: boolean;
  onChange: (id: string) => void;
  remove?: RowButton | false;
  add?: RowButton | false;
  /** Shown beside the field for the chart's column, if there is room. */
  detail?: ReactNode;
  /** A small button that explains the chart's column. */
  info?: ReactNode;
  /** Shown below the field for the chart's column. */
  children?: ReactNode;
}

/** A longer list of columns can be searched by typing. */
const MOST_WITHOUT_SEARCH = 30;

/** A selected column of the chart, with buttons that remove it and add another one. */
export const ChosenFieldRow = ({
  name,
  label,
  value,
  options,
  isRequired = true,
  onChange,
  remove,
  add,
  detail,
  info,
  children,
}: ChosenFieldRowProps) => (
  <div className="c-chart-form__row">
    <div className="c-chart-form__field">
      <div className="c-chart-form__choice">
        {options.length > MOST_WITHOUT_SEARCH ? (
          <SimpleComboBoxControl
            name={name}
            ariaLabel={label}
            required={isRequired}
            isHighlight
            isOpenedByPress
            options={options}
            value={value}
            defaultValue={value}
            onChange={(id) => onChange(String(id))}
          />
        ) : (
          <SelectUnifiedControl
            name={name}
            ariaLabel={label}
            required={isRequired}
            options={options}
            value={value}
            onChange={(id) => onChange(String(id))}
          />
        )}
        {detail}
      </div>
      {info}
      {remove && <RowButtonView {...remove} iconName="icon-delete" />}
      {add && <RowButtonView {...add} iconName="icon-plus" />}
    </div>
    {children}
  </div>
);

const RowButtonView = ({ label, iconName, ...button }: RowButton & { iconName: string }) => (
  <IconButton {...button} iconName={iconName} ariaLabel={label} title={label} />
);

/** Shown in place of a field of the chart's form if there is nothing to select. */
export const EmptyField = ({ label }: { label: string }) => (
  <SelectUnified ariaLabel={label} required disabled options={[]} />
);

/** Moves the focus to the last row after a clicked button has disappeared with its row. */
export function useRowsFocus(rowCount: number): RefObject<HTMLDivElement | null> {
  const list = useRef<HTMLDivElement>(null);
  const shownCount = useRef(rowCount);
  useEffect(() => {
    const isSame = shownCount.current === rowCount;
    shownCount.current = rowCount;
    if (isSame || document.activeElement !== document.body) return;
    const rows = list.current?.querySelectorAll('.c-chart-form__row') ?? [];
    [...rows].at(-1)?.querySelector<HTMLElement>('select, input')?.focus();
  }, [rowCount]);
  return list;
}
