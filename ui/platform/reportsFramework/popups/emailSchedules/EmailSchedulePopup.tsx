/*
 * Edits one email schedule in a popup and hands the result to `onSave`. A single `config` state
 * holds all fields: the sections receive it whole and report partial changes, which are merged
 * into it. The opened schedule stays untouched as the baseline for unsaved changes and for the
 * messages. Saving passes through the form's validation and a separate check for recipients before
 * `popup.apply` runs the request.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { useFormFocus } from '../../../components/formControls/control/useFormFocus';
import { TextAreaUnifiedControl } from '../../../components/formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { EmailScheduleMessages } from './EmailScheduleMessages';
import type { EmailSchedulePopupProps } from './EmailSchedulePopupContainer';
import { type EditableEmailConfig, EMAIL_SCHEDULE_NAME_MAX_LENGTH } from './emailConfigs';
import { hasRecipient } from './emailConfigTransforms';
import { MessageSection } from './MessageSection';
import { RecipientsSection } from './RecipientsSection';
import { TimeSection } from './TimeSection';
import './EmailSchedulePopup.css';
import './texts';

interface LoadedProps
  extends Pick<
    EmailSchedulePopupProps,
    'emailSettings' | 'mode' | 'configOptions' | 'close' | 'ref'
  > {
  /**
   * Read into state on the first render only. A different object passed later changes the baseline
   * but not the fields being edited.
   */
  opened: EditableEmailConfig;
  /** The highest number of a report's rows that the user may send in a scheduled email. */
  maxRowLimit: number;
  /** Whether the schedule had a higher row limit, which has been lowered to `maxRowLimit`. */
  isLimitLowered: boolean;
  /**
   * Receives the complete config, not only the changed fields.
   */
  onSave: (config: EditableEmailConfig) => Promise<unknown>;
}

/**
 * What each section of the form gets. Changes are merged one level deep, so a section that changes
 * part of a nested object, such as `schedule`, has to pass that object whole or its other fields
 * are lost.
 */
export interface SectionProps {
  config: EditableEmailConfig;
  onChange: (changes: Partial<EditableEmailConfig>) => void;
}

const TRACKING_IDS = {
  CANCEL: '3f669f79-9c2e-4e6d-920a-4871cc5bb309',
  SAVE: '13d8e618-e467-4dce-8a4b-bf41458d1dd3',
};

export function EmailSchedulePopup({
  emailSettings,
  configOptions: { isNeverExpireAllowed },
  mode,
  opened,
  maxRowLimit,
  isLimitLowered,
  onSave,
  ...props
}: LoadedProps) {
  // Starts as the same object as `opened`, so the nested objects are shared. Edits must replace
  // them: changing one in place would alter the baseline too, and the change would go unnoticed.
  const [config, setConfig] = useState(opened);
  // Turns on the display of field errors at the first attempt to save, so a new form does not open
  // with its empty required fields marked.
  const [isSubmitted, setIsSubmitted] = useState(false);
  /** Set when the user saves a schedule without a recipient, until the next attempt. */
  const [isRecipientMissing, setIsRecipientMissing] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const body = useRef<HTMLDivElement>(null);
  // Compares contents, so an edit that is undone no longer counts: a name changed from "A" to "B"
  // and back gives the same JSON. A field set to undefined equals a missing one, but the order of
  // keys matters.
  const popup = useEditedPopup(props, JSON.stringify(config) !== JSON.stringify(opened));
  useFormFocus(form);
  // Builds on the latest state instead of the rendered `config`, so two changes within one event
  // are both kept.
  const change = (changes: Partial<EditableEmailConfig>) =>
    setConfig((old) => ({ ...old, ...changes }));
  const section = { config, onChange: change };
  // Runs as an effect because the message is in the page only after the render that follows the
  // failed attempt.
  useEffect(() => {
    // Scrolls up to the message about the missing recipient, which stands above the form.
    if (isRecipientMissing) body.current?.scrollIntoView({ block: 'start' });
  }, [isRecipientMissing]);

  // Called by the Save button and by submitting the form. The recipients are checked apart from
  // the fields, so one attempt can report both problems. With an empty name and no recipient, the
  // message appears and the form takes the focus; with only the recipient missing, just the
  // message appears; with neither problem, the config is saved.
  const save = () => {
    // Submitting again while a save is running would otherwise send the schedule twice.
    if (popup.isApplying) return;
    setIsSubmitted(true);
    // Kept in a local constant because the state set on the next line is not readable until the
    // next render, while the callback below needs the result of this attempt.
    const isAddressed = hasRecipient(config.recipients);
    setIsRecipientMissing(!isAddressed);
    form.current?.validate(({ valid }) => {
      // The focus goes to the form only for invalid fields. A missing recipient is not among them
      // and is shown by the message instead.
      if (!valid) form.current?.focus(true);
      else if (isAddressed) popup.apply(() => onSave(config));
    });
  };

  // The content is inert during a save, so the fields cannot drift from the config that is being
  // sent. The same save function serves the form and the footer button, which stands outside the
  // form.
  return (
    <PopupWrapper width="wide" onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.emailSchedule')} />
      <PopupWrapper.Body>
        <div
          ref={body}
          className="c-manage-email-schedule manage-views-popup"
          inert={popup.isApplying}
        >
          <EditedPopupReasons popup={popup} />
          <EmailScheduleMessages
            config={config}
            opened={opened}
            isRecipientMissing={isRecipientMissing}
            isLimitLowered={isLimitLowered}
            isEdited={mode === 'edit'}
          />
          <FormControl
            name="schedule-email"
            className="save-view-popup"
            ref={form}
            displayErrors={isSubmitted}
            onSubmit={save}
          >
            <LayoutColumns layout={1} isForm noPadding noMaxWidth>
              <Toggle2
                name="active"
                labelPos="right"
                label={localize('reports.enableEmailSchedule')}
                checked={config.active}
                onChange={(active) => change({ active })}
              />
              <TextInputControl
                name="schedule-name"
                label={localize('reports.scheduleName')}
                required
                maxlength={EMAIL_SCHEDULE_NAME_MAX_LENGTH}
                value={config.name}
                onChange={(name) => change({ name })}
              />
              <TextAreaUnifiedControl
                name="description"
                label={localize('core.description')}
                value={config.description}
                onChange={(description) => change({ description })}
              />
            </LayoutColumns>
            <TimeSection {...section} isNeverExpireAllowed={isNeverExpireAllowed} />
            <RecipientsSection {...section} />
            <MessageSection
              {...section}
              maxRowLimit={maxRowLimit}
              formatTypes={emailSettings?.format_types ?? []}
            />
          </FormControl>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          cancelTrackingId={TRACKING_IDS.CANCEL}
          applyTrackingId={TRACKING_IDS.SAVE}
          onApply={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
