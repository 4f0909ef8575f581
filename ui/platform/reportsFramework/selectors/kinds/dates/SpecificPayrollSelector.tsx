/*
 * Edits which single payroll a report covers, kept in the parameters `PayrollId`, `PayrollLookup`
 * and `PayrollName`. The first field changes them through `choose`, and the lookup, which appears
 * only for a specific payroll, through its own handler. Both send just the changed parameters to
 * `onChange`, together with the state of the error. The lookup's code is loaded when it is first
 * needed.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import { PAYROLL_ID, RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { EditorPlace } from '../../editors/EditorPlace';
import { readText } from '../../parameterValues';
import { findFirstPayroll, findPayroll, findType } from './dateSelectorOptions';
import type { RangeEditorProps } from './PayPeriodProfile';
import './texts';
import './dates.css';

interface Payroll {
  id: string;
  name: string;
}

const { SPECIFIC } = PAYROLL_ID;

const MISSING = 'PAYROLL';

/** Selects one payroll: the last one, the next one, or any other by a lookup. */
export function SpecificPayrollSelector({
  options,
  parameters,
  isNew,
  onChange,
}: RangeEditorProps) {
  const payrollId = readText(parameters.PayrollId);
  const id = readText(parameters.PayrollLookup);
  const name = readText(parameters.PayrollName);
  // The payroll that the user has picked in the lookup, if it isn't just the last or the next one.
  const picked = payrollId === SPECIFIC && id && name ? { id, name } : undefined;
  // Remembers the picked payroll while another choice is selected, so that going back to the
  // lookup restores it. The parameters can't do that, as `choose` has replaced `PayrollName` by
  // then.
  const lastPicked = useRef(picked);
  useEffect(() => {
    // Without this condition, selecting the last or the next payroll would erase the memory,
    // because `picked` is undefined then. A lookup that the user clears does erase it.
    if (payrollId === SPECIFIC) lastPicked.current = picked;
  });
  /** A missing payroll counts as an error, which is shown if the user `isAsked` for one already. */
  const check = (payroll?: Payroll, isAsked = false) => ({
    hasErrors: !payroll,
    errorsAsObjects: payroll ? [] : [{ type: MISSING, msg: '' }],
    unvisited: isAsked ? [] : [MISSING],
  });
  // Without a payroll, both parameters become empty texts, which `picked` reads as nothing picked.
  const toStored = (payroll?: Payroll) => ({
    PayrollLookup: payroll?.id ?? '',
    PayrollName: payroll?.name ?? '',
  });
  const choose = (choice: string) =>
    onChange({
      PayrollId: choice,
      ...(choice === SPECIFIC
        ? { ...toStored(lastPicked.current), ...check(lastPicked.current) }
        : { PayrollName: findPayroll(options, choice)?.label ?? '', hasErrors: false }),
    });
  // The field shows the first payroll, so it counts as selected if the user changes nothing.
  const first = readText(findFirstPayroll(options)?.PayrollId);
  // Fills in a new selector only, and leaves a stored one as it is. If a specific payroll is
  // preselected but not picked, the error is recorded as unvisited, so the field doesn't show it
  // yet.
  const begin = useEvent(() => {
    if (!isNew) return;
    if (!payrollId && first) choose(first);
    if (payrollId === SPECIFIC && !picked) onChange(check());
  });
  useEffect(() => begin(), [begin]);
  return (
    <div className="calendar-range-selector">
      <SelectUnified
        name="PayrollId"
        label={localize('reports.payroll')}
        options={findType(options, RANGE_TYPE.SPECIFIC_PAYROLL)?.groupedPayrolls}
        value={payrollId}
        onChange={choose}
      />
      {payrollId === SPECIFIC && (
        <PayrollLookup
          value={picked}
          hasErrors={Boolean(parameters.hasErrors) && !parameters.unvisited?.includes(MISSING)}
          onChange={(payroll) => onChange({ ...toStored(payroll), ...check(payroll, true) })}
        />
      )}
    </div>
  );
}

/**
 * Defined outside the component, so that `useAsync` gets the same function at each render.
 */
const loadLookup = () =>
  loadPart(import('../../../../components/lookupsReportBased/catalog/ReportBasedLookups'));

interface PayrollLookupProps {
  value?: Payroll;
  hasErrors: boolean;
  onChange: (payroll?: Payroll) => void;
}

/**
 * Shows `EditorPlace` until the lookup's code is there, also after a failure, when `refresh` can
 * try again. A `null` from the lookup is passed on as `undefined`, which the selector treats as a
 * missing payroll.
 */
function PayrollLookup({ value, hasErrors, onChange }: PayrollLookupProps) {
  const { data, error, isLoading, refresh } = useAsync(loadLookup);
  if (!data) return <EditorPlace isLoading={isLoading} error={error} onRetry={refresh} />;
  const { PayrollSingleSelectReportLookup } = data;
  return (
    <PayrollSingleSelectReportLookup
      name="PayrollLookup"
      ariaLabel={localize('reports.payroll')}
      value={value}
      error={hasErrors}
      onChange={(payroll) => onChange((payroll as Payroll | null) ?? undefined)}
    />
  );
}
