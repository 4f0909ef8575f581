/*
 * Lays out one chosen column as a select with optional delete and plus buttons, and offers a
 * disabled select for an empty place. Rows keep no state: they report an id or a click, and the
 * parent changes the form. The focus hook finds rows by the class name that `ChosenFieldRow` sets,
 * so the two have to change together.
 */
import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import type { ChartFieldOption } from '../model/chartRecords';
import type { ChartForm } from './chartForm';
import type { ChartTypeOption } from './chartTypeOptions';

export interface FieldRowsProps<Row> {
  type: ChartTypeOption;
  rows: readonly Row[];
  /** Those that the type can show. */
  fields: readonly ChartFieldOption[];
  areSeveralAllowed: boolean;
  /**
   * Takes a function of the current form, which returns just the properties to replace.
   */
  change: (getChange: (form: ChartForm) => Partial<ChartForm>) => void;
}

interface RowButton {
  label: string;
  trackingId?: string;
  onClick: () => void;
}

interface ChosenFieldRowProps {
  label: string;
  field: ChartFieldOption;
  options: readonly ChartFieldOption[];
  onChange: (id: string) => void;
  /**
   * `false` lets a caller write `condition && {...}`; the button is then left out.
   */
  remove?: RowButton | false;
  add?: RowButton | false;
  /** Stands below it. */
  children?: ReactNode;
}

/** A column of the chart, with what takes it away and what adds one more. */
export const ChosenFieldRow = ({
  label,
  field,
  options,
  onChange,
  remove,
  add,
  children,
}: ChosenFieldRowProps) => (
  <div className="c-create-report-chart-settings__row">
    <div className="c-create-report-chart-settings__field">
      <SelectUnifiedControl
        name={field.id}
        ariaLabel={label}
        required
        options={options}
        value={field.id}
        onChange={(id) => onChange(String(id))}
      />
      {remove && <RowButtonView {...remove} iconName="icon-delete" />}
      {add && <RowButtonView {...add} iconName="icon-plus" />}
    </div>
    {children}
  </div>
);

const RowButtonView = ({ label, iconName, ...button }: RowButton & { iconName: string }) => (
  <IconButton {...{ ...button, iconName }} ariaLabel={label} title={label} />
);

/** Stands where there is nothing to choose. */
export const EmptyField = ({ label }: { label: string }) => (
  <SelectUnified ariaLabel={label} required disabled options={[]} />
);

/** A button that added or removed a row has gone with it: the last row gets its focus. */
export function useRowsFocus(rowCount: number): RefObject<HTMLDivElement | null> {
  const list = useRef<HTMLDivElement>(null);
  // A ref, since remembering the count must not cause another render.
  const shownCount = useRef(rowCount);
  useEffect(() => {
    // Equal on the first run, so opening the form moves no focus.
    const isSame = shownCount.current === rowCount;
    shownCount.current = rowCount;
    // The browser falls back to the body when the focused button is removed. Deleting the third of
    // three rows does that, and so does adding, as the plus button moves to the new last row.
    // Focus that is anywhere else stays there.
    if (isSame || document.activeElement !== document.body) return;
    const rows = list.current?.querySelectorAll('.c-create-report-chart-settings__row') ?? [];
    [...rows].at(-1)?.querySelector('select')?.focus();
  }, [rowCount]);
  return list;
}
