/*
 * Edits the entries of a single workday in a popup and saves them for the user or for another
 * employee. useSavedForm holds the entries, the refusals and the saving state; the fields read
 * from it and report through `change`. Saving goes through the caller's `save`, so the timesheet
 * from which the popup was opened is updated too. Only a successful save closes the popup
 * directly, while closing it otherwise goes through LeaveGuard.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { CostCenterSelectControl } from '../../../../ui/platform/components/costCenters/CostCenterSelectControl';
import type { CostCenter } from '../../../../ui/platform/components/costCenters/costCenters';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { useFormFocus } from '../../../../ui/platform/components/formControls/control/useFormFocus';
import { NumInputControl } from '../../../../ui/platform/components/formControls/numbers/NumInputControl';
import { TimeInputControl } from '../../../../ui/platform/components/formControls/time/TimeInputControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { PopupWrapper } from '../../../../ui/platform/components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../ui/platform/components/popups/ViewPopupService';
import { LeaveGuard } from '../../../../ui/platform/core/unsavedChanges/LeaveGuard';
import { CostCenterProvider } from '../../../../ui/platform/services/costCenters/CostCenterProvider';
import { PROJECTS } from '../../data/costCenters';
import { createRecentCostCenters } from '../../data/recentCostCenters';
import {
  isPunchMissing,
  loadTimesheetOf,
  pickEntries,
  saveWorkDay,
  type Timesheet,
  type WorkDay,
} from '../../data/time';
import { FormMessages } from '../../parts/FormMessages';
import { formatLongDay } from '../../parts/formats';
import { useSavedForm } from '../../parts/useSavedForm';
import type { Save } from '../../parts/useStored';
import '../../../../ui/platform/components/modals/texts';
import './texts';

/**
 * The day to correct, and the function that takes the promise of the changed timesheet.
 */
export interface ForgottenDayProps {
  day: WorkDay;
  save: Save<Timesheet>;
  /** The employee whose day it is. Missing if the day is the user's own. */
  person?: { account_id: number; display_name: string };
}

/** A popup to complete or correct a workday: its start, its end, and the project worked on. */
export function ForgottenDayPopup({
  day,
  save,
  person,
  close,
  ref,
}: ForgottenDayProps & ShownInPopup & { ref?: Ref<object> }) {
  const { date } = day;
  // A ref instead of state, because componentClose has to see the new value at once, without
  // waiting for another render.
  const isSaved = useRef(false);
  // The end gets the focus when the popup opens.
  const end = useRef<HTMLInputElement>(null);
  useFormFocus(end);
  // Created once for the popup's lifetime; new providers on each render would discard whatever
  // these have loaded.
  const [costCenters] = useState(() => ({
    costCenterProvider: new CostCenterProvider({ costCenterIndex: PROJECTS }),
    costCenterMruProvider: createRecentCostCenters(),
  }));
  // Takes the initial entries, a function that saves them and one that reads the stored ones
  // again. `account_id` is undefined for the user's own day, in both directions.
  const { data, refusal, change, ...form } = useSavedForm(
    pickEntries(day),
    async (entries, known) => {
      // The request's promise is handed to `save`, and a failure of it is passed on to the form.
      // The form itself needs the entries back, not the timesheet.
      await save(saveWorkDay(date, entries, known, person?.account_id));
      return entries;
    },
    async () => {
      const { days } = await loadTimesheetOf(person?.account_id);
      // Picks the same date from the stored timesheet. If it has no such day, the one given to the
      // popup is used instead.
      return pickEntries(days.find((stored) => stored.date === date) ?? day);
    },
  );
  // Lets the popup ask before it closes. After a successful save there is nothing left to lose, so
  // the guard is skipped.
  useImperativeHandle(ref, () => ({
    componentClose: () => (isSaved.current ? undefined : LeaveGuard.leavePopup()),
  }));

  // A refused save leaves the popup open with its messages. `isSaved` must be set before `close`,
  // or componentClose would still consult the guard.
  const submit = async () => {
    if (!(await form.save())) return;
    isSaved.current = true;
    close?.();
  };
  // Shared props of both time fields. The name is at once the key of the text, the value and the
  // errors, so `end` reads `data.end` and `refusal.fields.end`.
  const time = (name: 'start' | 'end') => ({
    name,
    label: localize(`site.timesheet.${name}`),
    value: data[name],
    errors: refusal.fields[name],
    timeFormatterType: 'TIMESHEET_TIME' as const,
    required: true,
    // The computed key changes just this one entry: for `start`, a new value arrives as `{ start:
    // value }`.
    onChange: (value: string) => change({ [name]: value }),
  });
  // The description names the employee if the day is someone else's; otherwise it mentions a
  // forgotten punch, or stays empty for a complete day. A break is a whole number of minutes from
  // 0 to 1440, the length of a day, and clearing the field stores 0. Refusals that belong to no
  // field appear below the buttons.
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header
        title={formatLongDay(date)}
        description={
          person?.display_name ??
          (isPunchMissing(day) ? localize('site.timesheet.forgotten') : undefined)
        }
      />
      <PopupWrapper.Body>
        <FormControl {...form.formProps} onSubmit={submit}>
          <LayoutColumns isForm isDoubleColumn>
            <TimeInputControl {...time('start')} />
            <TimeInputControl {...time('end')} startTime={data.start} inputRef={end} />
            <NumInputControl
              name="break_minutes"
              label={localize('site.timesheet.breakMinutes')}
              value={data.break_minutes}
              errors={refusal.fields.break_minutes}
              fraction={0}
              min={0}
              max={24 * 60}
              onChange={(minutes) => change({ break_minutes: minutes ?? 0 })}
            />
          </LayoutColumns>
          <LayoutColumns isForm>
            <CostCenterSelectControl
              {...costCenters}
              name="cost_center"
              label={localize('site.timesheet.costCenter')}
              value={data.cost_center}
              errors={refusal.fields.cost_center}
              onChange={(chosen) => change({ cost_center: toStored(chosen) })}
            />
          </LayoutColumns>
          <FormActions>
            <StyledButton
              primary
              label={localize('actions.save')}
              aria-busy={form.isSaving}
              onClick={submit}
            />
            <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
          </FormActions>
          <FormMessages failures={refusal.others} />
        </FormControl>
      </PopupWrapper.Body>
    </PopupWrapper>
  );
}

/** Options of the list have their ids as texts, while the service expects numbers. */
const toStored = (chosen: CostCenter | null) =>
  chosen?.id ? { id: Number(chosen.id), display_name: chosen.display_name ?? '' } : null;
