/*
 * Shows the time, the latest punch and the buttons for new ones, and guides a punch from the click
 * to the dialog about its outcome. Most kinds are saved at once, but a change of cost centers
 * first opens a form, whose selection is then saved with the button that opened it. The records
 * come from the page, and the only state here is which button opened the form. Progress dialogs
 * are counted for the whole module, so that punches saved at the same time share one.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { Icon } from '../../../components/icons/Icon';
import { Modal } from '../../../components/modals/Modal';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { CostCenterMruService } from '../../../core/device/CostCenterMruService';
import { classNames } from '../../../core/dom/domUtils';
import type { AccountTimezone, PunchButton } from '../../../core/user/PunchConfig';
import type { UserConfig } from '../../../core/user/UserConfig';
import * as ClockUtils from '../punches/ClockUtils';
import { getOffset, userTime } from '../punches/ClockUtils';
import { CostCentersSection } from './CostCentersSection';
import { TimesheetButtonsGrid } from './TimesheetButtonsGrid';
import type { ClockRecords, useClock } from './useClock';
import '../../../components/messages/texts';
import '../../../components/costCenters/texts';
import '../punches/texts';
import '../texts';

const CHANGE_CCS = 'CHANGE_CCS';

/**
 * The types of both actions are taken from useClock, so a change there shows up here when types
 * are checked.
 */
interface ClockWidgetProps extends Pick<ReturnType<typeof useClock>, 'savePunch' | 'chooseEin'> {
  userConfig: UserConfig;
  records: ClockRecords;
}

/** Shows the time and the user's latest punch, with buttons for new punches. */
export function ClockWidget({ userConfig, records, savePunch, chooseEin }: ClockWidgetProps) {
  /** The clicked button, if the user has to select cost centers for its punch. */
  const [transferButton, setTransferButton] = useState<PunchButton>();
  const { ein, punches, attendance, recentCostCenters } = records;
  // The defaults apply to undefined only. A null list would fail at the first use of its length.
  const { prompts = [], offline_punch_eins: eins = [] } = userConfig.punchConfig ?? {};
  const zone = ClockUtils.userZone(userConfig, ein);
  const buttons = ClockUtils.punchConfig(userConfig);
  const statusText = ClockUtils.attendanceStatus(userConfig, punches, attendance);
  const lastTransfer = findLastTransfer(records);
  // The tick needs a punch as well as a text, since there can be a text without any punch.
  const isPunched = Boolean(statusText && punches.length);

  // Saves the punch, turns what was saved into a sentence, and leaves it to followPunch to show
  // that or the failure.
  const punch = (button: PunchButton, fields?: Partial<ClockUtils.OfflinePunch>) =>
    followPunch(
      savePunch(button, fields).then((saved) => ClockUtils.getStatusMessage(saved, userConfig)),
    );
  // Without fields to fill in, the form would be empty, so a warning takes its place.
  const openPrompts = (button: PunchButton) => {
    if (prompts.length) setTransferButton(button);
    else Modal.showWarning(localize('core.noCostCentersToBrowse'));
  };
  const changeEin = async (id: string) => {
    // Closed before the switch, because the selection in the form belongs to the previous
    // employer.
    setTransferButton(undefined);
    try {
      await chooseEin(id);
    } catch (error) {
      console.error(error);
      Modal.error({ content: localize('core.unableToProcessRequest') });
      // The switch has failed, so the warning below would be out of place.
      return;
    }
    if (!prompts.length && buttons.some(({ type }) => type === CHANGE_CCS)) {
      Modal.showWarning(localize('core.noCostCentersToBrowse'));
    }
  };

  return (
    <div className="widget">
      {buttons.length > 0 && (
        <header className="widget__header">
          <Icon icon="icon-request" className="icon" />
          <h2 className="title" id="clock-widget-title">
            {localize('offline.clock.clock')}
          </h2>
        </header>
      )}
      <div className="time-clock">
        <div className="location">{userConfig.company?.name}</div>
        <ClockTime zone={zone} isAmPm={userConfig.config?.ampm} />
        <div className="location">[{zone.display_name ?? zone.name}]</div>
        <div className="punch-info-place">
          <div className={classNames('punch-info', { 'm-punched': isPunched })} role="status">
            {isPunched && <Icon icon="icon-tick" />}
            {keepTimesTogether(statusText)}
          </div>
        </div>
        <TimesheetButtonsGrid
          buttonConfigMap={buttons.map((button) => ({
            button: isWithoutPrompts(button, prompts) ? { ...button, state: 'inactive' } : button,
            // A change of cost centers goes to the form even if its button is inactive, so that a
            // click on it explains why nothing can be chosen.
            handler: (pressed, save, showPrompts) =>
              pressed.type === CHANGE_CCS ? showPrompts(pressed) : save(pressed),
          }))}
          defaultHandler={punch}
          showPopup={openPrompts}
          // While the form for cost centers is open, its own button stands out.
          mainType={transferButton ? null : ClockUtils.getNextKind(punches, attendance)}
        />
        {transferButton && (
          <CostCentersSection
            title={transferButton.label}
            lastTransferPunch={lastTransfer}
            isLastPunch={Boolean(lastTransfer) && lastTransfer === punches.at(-1)}
            ccConfig={prompts}
            ccMru={CostCenterMruService.filterByEin(recentCostCenters, ein)}
            onSave={(fields) => punch(transferButton, fields)}
            onClose={() => setTransferButton(undefined)}
          />
        )}
        {eins.length > 1 && (
          <div className="ein legacy-f-do-not-use">
            <SelectUnified
              label={localize('offline.clock.companyEIN')}
              options={eins}
              valueFieldName="id"
              labelFieldName="display_name"
              value={ein.id}
              onChange={changeEin}
            />
          </div>
        )}
      </div>
    </div>
  );
}

const isWithoutPrompts = ({ type }: PunchButton, prompts: unknown[]) =>
  type === CHANGE_CCS && !prompts.length;

/** The last change of cost centers for the current employer. */
function findLastTransfer({ punches, ein }: ClockRecords) {
  // Searches from the end, as the latest punch comes last. Ids are compared as numbers, so "2"
  // matches 2. If the employer has no id, a change for any employer counts.
  return punches.findLast(
    ({ raw_type, ein_id }) =>
      raw_type === CHANGE_CCS && (!ein.id || Number(ein_id) === Number(ein.id)),
  );
}

/**
 * In milliseconds, and short enough for a display that shows only minutes.
 */
const REFRESH_PERIOD = 10_000;

interface ClockTimeProps {
  zone: AccountTimezone;
  isAmPm?: boolean;
}

/** The current date and time in the time zone in which the user punches. */
function ClockTime({ zone, isAmPm }: ClockTimeProps) {
  // The state's value is never read. Each update sets a new object, which React never takes for
  // the old one, so the component renders again.
  const [, refresh] = useState({});
  useEffect(() => {
    const update = () => refresh({});
    const timer = setInterval(update, REFRESH_PERIOD);
    // Timers pause while the phone sleeps, so the time is updated when the page is visible again.
    document.addEventListener('visibilitychange', update);
    return () => {
      // Without this, the timer and the listener would go on after the clock has left the page.
      clearInterval(timer);
      document.removeEventListener('visibilitychange', update);
    };
  }, []);
  // Worked out in each render, so a change of employer shows its time at once. With am and pm, the
  // hours lose a leading zero below: "08" becomes 8.
  const { date, hrs, mins, ampm } = userTime(isAmPm, getOffset(zone));
  return (
    <>
      <div className="date">{date} </div>
      <time className="time">
        <span>
          {isAmPm ? Number(hrs) : hrs}
          <span className="timeSep">:</span>
          {mins}
        </span>
        {ampm && <span className="ampm">{ampm}</span>}
      </time>
    </>
  );
}

/**
 * Opening and closing use the same id, so that the right dialog is closed.
 */
const PROGRESS_ID = 'OFFLINE_PUNCH_PROCESSING_MODAL_ID';

/**
 * The number of punches being saved. If two overlap, it goes from 2 to 1 when the first is done,
 * and the dialog closes only at 0.
 */
let pending = 0;

/** Shows the progress of a punch, and then the text with which `saving` settles. */
async function followPunch(saving: Promise<string>) {
  pending += 1;
  Modal.progress({ id: PROGRESS_ID, title: localize('core.processing'), content: '' });
  // Success and failure both become a function that shows the outcome. So a failed punch doesn't
  // throw here, the count still goes down, and the progress dialog can close before the next one
  // opens.
  const showOutcome = await saving.then(
    (text) => () => Modal.success({ content: <SavedPunch text={text} /> }),
    (failure: Error) => () => Modal.error({ content: failure.message }),
  );
  pending -= 1;
  // The dialog stays open while another punch is still being saved.
  if (!pending) Modal.close(PROGRESS_ID);
  showOutcome();
}

/** Keeps "am", "pm" and "Uhr" in one line with their time. */
const keepTimesTogether = (text: string) => text.replace(/ (?=([ap]m|Uhr)\b)/, '\u00a0');

/**
 * Tells the user about the saved punch. In "8:05 pm", for example, the space becomes one at which
 * the line can't break.
 */
const SavedPunch = ({ text }: { text: string }) => (
  <>
    <strong>{keepTimesTogether(text)}</strong>
    <br />
    {localize('core.punchKept')}
  </>
);
