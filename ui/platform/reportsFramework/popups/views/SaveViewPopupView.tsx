/*
 * Shows the form in which the user names a view, describes it and decides who may use it.
 * `buildDefaultState` turns the loaded view into the initial state, and the fields write their
 * changes into a copy through `change`. Both save buttons and submitting the form lead to `save`,
 * which validates the fields and then lets `useEditedPopup` run the handler on the prepared state.
 * That hook also supplies the reasons of a failure and the handlers for closing and cancelling.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { useFormFocus } from '../../../components/formControls/control/useFormFocus';
import { TextAreaUnifiedControl } from '../../../components/formControls/inputs/TextAreaUnifiedControl';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { CheckBox } from '../../../components/selection/CheckBox';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import { SharingOptions } from '../sharing/SharingOptions';
import { listSharingWarnings } from '../sharing/sharing';
import type { SaveViewPopupProps } from './SaveViewPopupContainer';
import {
  buildDefaultState,
  MAX_NAME_LENGTH,
  prepareStateToSave,
  type SaveViewState,
  type ViewToDescribe,
} from './saveViewState';
import './SaveViewPopup.css';
import './texts';

/**
 * Limits the `type` field, which the form labels as the tag.
 */
const MAX_TAG_LENGTH = 60;
const MAX_DESCRIPTION_LENGTH = 255;

/**
 * Replaces the `currentSetting` and `isCreateNew` of the container's props, which may be a
 * promise, a function or absent, with their settled and required forms. The view can therefore be
 * rendered only after the stored view has been loaded.
 */
type SaveViewPopupViewProps = Omit<SaveViewPopupProps, keyof ViewToDescribe> &
  ViewToDescribe & { title: string };

export function SaveViewPopupView({
  currentSetting,
  isCreateNew,
  title,
  isEditNameAndDescriptionOnly,
  isWarnWhenLocked,
  notice,
  onSave,
  onSaveAndRun,
  ...props
}: SaveViewPopupViewProps) {
  // Is computed once and stays the baseline for the whole life of the popup: the check for
  // changes, the selection of the name and the company default warning all refer to it. Later
  // changes to the props don't reset what the user has typed.
  const [opened] = useState(() => buildDefaultState({ currentSetting, isCreateNew }));
  const [state, setState] = useState(opened);
  // Keeps errors hidden until the first attempt to save, so that an untouched form doesn't
  // complain about its empty name. It isn't reset, so errors then appear while the user types.
  const [isSubmitted, setIsSubmitted] = useState(false);
  /** Whether the user has clicked "Save and run", and not "Save". */
  const [isRun, setIsRun] = useState(false);
  const form = useRef<FormControlHandle>(null);
  // Compares by value, so undoing an edit by hand counts as no change: a name that goes from "A"
  // to "AB" and back to "A" leaves the popup unedited.
  const popup = useEditedPopup(props, !deepEqual(state, opened));
  const nameField = useRef<HTMLInputElement>(null);
  useFormFocus(form);
  // Reads `opened.isCreateNew` and not the prop, because `buildDefaultState` also makes a new view
  // out of a system view when the prop is false.
  useEffectOnce(() => {
    // A new view needs a name of its own, so typing replaces the suggested one.
    if (opened.isCreateNew && !Device.mobile) nameField.current?.select();
  });
  // Merges only at the top level, on the latest state. A change inside `access` or `settings` has
  // to pass the whole object, as the `run_immediately` checkbox does by spreading the old
  // settings; otherwise the other fields in it would be lost.
  const change = (changes: Partial<SaveViewState>) => setState((old) => ({ ...old, ...changes }));

  // Takes the handler as its argument, so it has to be wrapped as `() => save()` in event props.
  // Passed directly, it would get the event in place of the handler.
  const save = (handler = onSave) => {
    // The footer buttons stay outside the inert area during a save, so this check is what stops a
    // second click from storing the view twice.
    if (popup.isApplying) return;
    setIsSubmitted(true);
    // Decides which of the two buttons is shown as busy.
    setIsRun(handler !== onSave);
    // The result arrives in a callback. An invalid form isn't sent, and the focus moves to the
    // form instead.
    form.current?.validate(({ valid }) => {
      if (valid) {
        // Only the handler gets the trimmed name and the reduced employee selection. The form
        // keeps its own state, so after a failure the user goes on with what was typed.
        popup.apply(() => handler(prepareStateToSave(state)), {
          isClosedAfterSaveIsTriggered: true,
        });
      } else form.current?.focus(true);
    });
  };

  // Mixes two points in time. The company default warning depends on the access with which the
  // view was opened, so it stays when the user picks another access type and doesn't appear when
  // the user only now picks company default. The sharing warnings follow the current state. The
  // texts serve as React keys, so no two of them may be equal.
  const warnings = [
    ...(notice ? [notice] : []),
    ...(!isCreateNew && opened.access.type === SettingsAccessType.COMPANY_DEFAULT
      ? [localize('reports.saveCompanyDefaultSettingsWarn')]
      : []),
    ...listSharingWarnings({
      access: state.access,
      isDeliverWithPayrollEnabled: state.deliver_with_payroll?.enabled,
      isScheduleEnabled: state.schedule?.enabled,
    }),
  ];
  return (
    <PopupWrapper onClose={popup.askToClose}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <InlineMessages isIncludeMargin>
          {warnings.map((warning) => (
            <InlineMessages.Warning key={warning}>{warning}</InlineMessages.Warning>
          ))}
          {isWarnWhenLocked && state.locked && (
            <InlineMessages.Info>
              {localize('reports.deletionAndOverwritingIsNotAllowedInfoMessage')}
            </InlineMessages.Info>
          )}
        </InlineMessages>
        <div className="c-level-list-wrap" inert={popup.isApplying}>
          <FormControl ref={form} displayErrors={isSubmitted} onSubmit={() => save()}>
            <LayoutColumns isForm layout={1}>
              <TextInputControl
                name="name"
                inputRef={nameField}
                label={localize('reports.name')}
                value={state.name}
                maxlength={MAX_NAME_LENGTH}
                isRequired
                onChange={(name) => change({ name })}
              />
              <TextAreaUnifiedControl
                name="description"
                label={localize('core.description')}
                value={state.description}
                maxlength={MAX_DESCRIPTION_LENGTH}
                onChange={(description) => change({ description })}
              />
              {!isEditNameAndDescriptionOnly && (
                <TextInputControl
                  name="type"
                  label={localize('reports.tag')}
                  value={state.type}
                  maxlength={MAX_TAG_LENGTH}
                  onChange={(type) => change({ type })}
                />
              )}
            </LayoutColumns>
            {!isEditNameAndDescriptionOnly && (
              <Attributes
                state={state}
                change={change}
                canRunImmediately={currentSetting.report.can_run_immediately === true}
              />
            )}
          </FormControl>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={popup.cancel} />
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={popup.isApplying && !isRun}
          onClick={() => save()}
        />
        {onSaveAndRun && (
          <StyledButton
            primary
            label={localize('reports.saveAndRun')}
            aria-busy={popup.isApplying && isRun}
            onClick={() => save(onSaveAndRun)}
          />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * The fields hold no state of their own: they show `state` and send edits to `change`, which
 * `SharingOptions` also gets directly as its `onChange`.
 */
interface AttributesProps {
  state: SaveViewState;
  change: (changes: Partial<SaveViewState>) => void;
  /**
   * Only hides the checkbox when false. A `run_immediately` value already in the settings is kept
   * and saved.
   */
  canRunImmediately: boolean;
}

/** The fields for the view's attributes, and for who may use the view. */
const Attributes = ({ state, change, canRunImmediately }: AttributesProps) => (
  <>
    <div className="checkboxes-block">
      <ContextInfoWithTooltip
        text={localize('reports.deletionAndOverwritingIsNotAllowedTooltip')}
        textTitle={localize('reports.deletionAndOverwritingIsNotAllowed')}
      >
        <CheckBox
          name="locked"
          label={localize('reports.deletionAndOverwritingIsNotAllowed')}
          checked={state.locked}
          onChange={(locked) => change({ locked })}
        />
      </ContextInfoWithTooltip>
    </div>
    <div className="checkboxes-block">
      <CheckBox
        name="default"
        label={localize('reports.myDefault')}
        checked={state.default}
        onChange={(isDefault) => change({ default: isDefault })}
      />
    </div>
    {canRunImmediately && (
      <div className="checkboxes-block">
        <ContextInfoWithTooltip
          text={localize('reports.runImmediatelyTooltip')}
          textTitle={localize('reports.runImmediately')}
        >
          <CheckBox
            name="run_immediately"
            label={localize('reports.runImmediately')}
            checked={state.settings.run_immediately === true}
            onChange={(run_immediately) =>
              change({ settings: { ...state.settings, run_immediately } })
            }
          />
        </ContextInfoWithTooltip>
      </div>
    )}
    <div className="c-save-view-popup__sharing-options">
      <SharingOptions access={state.access} owner={state.owner} onChange={change} />
    </div>
  </>
);
