/*
 * Edits a report's schedule in a popup, keeping a separate draft for each of the two targets. The
 * drafts are opened once from the props, changed through the form, and compared with their opening
 * values to tell whether there is something to lose. Saving validates the form on screen, turns
 * the draft of the chosen target into a record and hands it to onSaveScheduleSettings. Switching
 * the target keeps the other draft, but only the chosen one is saved.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { messageModals } from '../../../components/modals/messageModals';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { RadioButton } from '../../../components/selection/RadioButton';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { Toggle2 } from '../../../components/selection/Toggle2';
import type { DeliveryDestinationGroup } from '../export/DeliveryDestinationsService';
import { DeliveryDestinationForm } from './DeliveryDestinationForm';
import { ExpirationField } from './ExpirationField';
import {
  EXPIRATION_TYPES,
  type ExpirationFields,
  type StoredExpiration,
  toStoredExpiration,
  useExpirationOptions,
} from './expirationOptions';
import { MyCompletedReportsForm } from './MyCompletedReportsForm';
import type { ScheduleReportPopupProps } from './ScheduleReportPopupContainer';
import { SCHEDULE_TARGETS, type ScheduleTarget } from './scheduleConstants';
import {
  openDeliveryDestination,
  openMyCompletedReports,
  storeDeliveryDestination,
  storeMyCompletedReports,
} from './scheduleRecords';
import './ScheduleReportPopup.css';
import './texts';

/**
 * What must be loaded before the popup is mounted, since its opening state is built on the first
 * render.
 */
interface LoadedProps {
  /** Whether the user has as many schedules as are allowed. */
  isLimitExceeded: boolean;
  isNeverExpireAllowed: boolean;
  deliveryDestinationOptions: readonly DeliveryDestinationGroup[];
  defaultDeliveryDestination?: number;
}

export function ScheduleReportPopup({
  currentScheduleOption,
  isScheduleEnabled,
  isLimitExceeded,
  isNeverExpireAllowed,
  myCompletedReportsSchedule,
  myCompletedReportsConfig,
  deliveryDestinationSchedule,
  deliveryDestinationConfig: { isAvailable: hasDestinations, exportTypes },
  deliveryDestinationOptions,
  defaultDeliveryDestination,
  onSaveScheduleSettings,
  ...props
}: ScheduleReportPopupProps & LoadedProps) {
  // Stays the same for the life of the popup, as the baseline for unsaved changes, even if the
  // props change. A stored choice of on or off is kept, and only a missing one falls back to the
  // limit.
  const [opened] = useState(() => ({
    // A new schedule is enabled, since the user expects it to run.
    isEnabled: isScheduleEnabled ?? !isLimitExceeded,
    target: currentScheduleOption ?? getFirstTarget(myCompletedReportsConfig.isAvailable),
    completed: openMyCompletedReports(myCompletedReportsSchedule),
    delivered: openDeliveryDestination(deliveryDestinationSchedule, {
      destinationId: defaultDeliveryDestination,
      fileExtension: exportTypes[0]?.type,
    }),
  }));
  const [state, setState] = useState(opened);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // Comparing the contents means that a value changed and then changed back doesn't count as an
  // edit. The order of keys matters to JSON, and spreading changes over existing keys keeps it.
  const popup = useEditedPopup(props, JSON.stringify(state) !== JSON.stringify(opened));
  const { isEnabled, target, completed, delivered } = state;
  const isDelivered = target === SCHEDULE_TARGETS.DELIVERY_DESTINATION;

  const stored = isDelivered ? deliveryDestinationSchedule : myCompletedReportsSchedule;
  // A stored schedule that never expires counts as allowing that option here, even when
  // isNeverExpireAllowed is false. The check in ExpirationField still gets the plain flag.
  const { options, getOptionById } = useExpirationOptions(
    isNeverExpireAllowed || isNeverExpiring(stored),
  );
  // Merges into the latest state, so that several changes before a render all remain and the other
  // draft is untouched.
  const changeCompleted = (changes: Partial<typeof completed>) =>
    setState((old) => ({ ...old, completed: { ...old.completed, ...changes } }));
  const changeDelivered = (changes: Partial<typeof delivered>) =>
    setState((old) => ({ ...old, delivered: { ...old.delivered, ...changes } }));
  // Each draft has its own expiration, so a change must go to the one on screen.
  const changeExpiration: (changes: Partial<ExpirationFields>) => void = isDelivered
    ? changeDelivered
    : changeCompleted;
  // Works out the expiration first, because both store functions take it in its stored form.
  const toRecord = () => {
    const expiration = toStoredExpiration(isDelivered ? delivered : completed, getOptionById);
    return isDelivered
      ? storeDeliveryDestination(isEnabled, delivered, expiration)
      : storeMyCompletedReports(isEnabled, completed, expiration);
  };
  const save = () => {
    // The submit of the form and the save button both come here, and a repeated press during a
    // save is dropped.
    if (popup.isApplying) return;
    // Errors are displayed from the first attempt to save onwards, also after the target is
    // switched.
    setIsSubmitted(true);
    // An invalid form takes the focus instead of being saved.
    form.current?.validate(({ valid }) => {
      if (valid) popup.apply(store);
      else form.current?.focus(true);
    });
  };
  const store = async () => {
    // A rejection leaves store here, so the message below isn't shown for a schedule that wasn't
    // saved.
    await onSaveScheduleSettings(toRecord());
    // Says that the saved schedule is disabled, unless the user has just disabled it.
    if (isEnabled || opened.isEnabled) return;
    // Reached when the schedule was off on opening and is saved off, for example a new one when
    // the limit is reached.
    messageModals.done({ content: localize('reports.scheduleSavedOff') });
  };

  // The key on FormControl mounts a fresh form for each target, so the state of one form isn't
  // carried over to the other. While a save runs, inert blocks input to the fields, so the draft
  // can't be edited under it.
  return (
    <PopupWrapper onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.scheduleReport')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        {isLimitExceeded && (
          <InlineMessages isIncludeMargin>
            <InlineMessages.Warning>
              {localize('reports.scheduleLimitReached')}
            </InlineMessages.Warning>
          </InlineMessages>
        )}
        <div className="c-schedule-report-popup" inert={popup.isApplying}>
          <Toggle2
            name="enabled"
            label={localize('reports.scheduleTurnOn')}
            labelPos="right"
            checked={isEnabled}
            disabled={isLimitExceeded}
            onChange={(checked) => setState((old) => ({ ...old, isEnabled: checked }))}
          />
          {myCompletedReportsConfig.isAvailable && hasDestinations && (
            <RadioButtonGroup
              name="scheduleTarget"
              label={localize('reports.scheduleTarget')}
              value={target}
              onChange={(chosen) =>
                setState((old) => ({ ...old, target: chosen as ScheduleTarget }))
              }
            >
              <RadioButton
                label={localize('reports.myCompletedReports')}
                value={SCHEDULE_TARGETS.MY_COMPLETED_REPORTS}
              />
              <RadioButton
                label={localize('core.deliveryDestination')}
                value={SCHEDULE_TARGETS.DELIVERY_DESTINATION}
              />
            </RadioButtonGroup>
          )}
          <FormControl key={target} ref={form} displayErrors={isSubmitted} onSubmit={save}>
            {isDelivered ? (
              <DeliveryDestinationForm
                schedule={delivered}
                destinationOptions={deliveryDestinationOptions}
                exportTypes={exportTypes}
                onChange={changeDelivered}
              />
            ) : (
              <MyCompletedReportsForm schedule={completed} onChange={changeCompleted} />
            )}
            <ExpirationField
              value={isDelivered ? delivered : completed}
              options={options}
              isNeverExpireAllowed={isNeverExpireAllowed}
              onChange={changeExpiration}
            />
          </FormControl>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons popup={popup} applyLabel={localize('actions.save')} onApply={save} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * The default covers a configuration that leaves isAvailable undefined, which then counts as not
 * available.
 */
const getFirstTarget = (hasCompletedReports = false): ScheduleTarget =>
  hasCompletedReports
    ? SCHEDULE_TARGETS.MY_COMPLETED_REPORTS
    : SCHEDULE_TARGETS.DELIVERY_DESTINATION;

/**
 * Asked of the stored schedule and not of the draft, so the answer doesn't change when the user
 * picks another option.
 */
const isNeverExpiring = ({ expirationType }: StoredExpiration) =>
  expirationType === EXPIRATION_TYPES.NEVER_EXPIRE;
