/*
 * Asks for the name of a view in a small form and hands it to the caller's `onSave`. Both the Save
 * button and the submission of the form run `save`, which validates first, then waits for the
 * caller. On success the popup closes; on failure it stays open with the reasons above the field,
 * so the user can correct the name and try again.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import {
  FormControl,
  type FormControlHandle,
} from '../../components/formControls/control/FormControl';
import { TextInputControl } from '../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { PopupWrapper } from '../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { explainFailure } from '../../core/http/explainFailure';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import './texts';

interface SaveViewPopupProps extends ShownInPopup {
  title: string;
  name?: string;
  /** The popup stays open until the view is stored. */
  onSave: (name: string) => Promise<unknown>;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

/**
 * The limit applies to the input only. `save` doesn't check the length again.
 */
const MAX_NAME_LENGTH = 60;

/** Asks for the name of a view. */
export function SaveViewPopup({ title, name = '', onSave, close, ref }: SaveViewPopupProps) {
  // `name` only sets the initial text. If the prop changes while the popup is open, what the user
  // typed stays.
  const [value, setValue] = useState(name);
  // Errors stay hidden until the first attempt to save, so that an empty required field isn't
  // marked as wrong right away.
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const [reasons, setReasons] = useState<readonly string[]>([]);
  const form = useRef<FormControlHandle>(null);
  // Lets the holder of the ref ask for the popup to be closed by way of `LeaveGuard`. The handle
  // uses no props or state, so the empty dependency list can't make it stale.
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }), []);

  const save = () => {
    setIsSubmitted(true);
    // The result arrives in a callback, so nothing after this call may assume that the name is
    // valid.
    form.current?.validate(async ({ valid }) => {
      if (!valid) {
        form.current?.focus(true);
        return;
      }
      setIsSaving(true);
      // Removes the reasons of the previous attempt, which would otherwise remain visible during
      // the new one.
      setReasons([]);
      try {
        // Outer spaces are dropped here and not in the field: "  Overtime " is saved as
        // "Overtime".
        await onSave(value.trim());
        // Reached only if `onSave` succeeded. The form is marked as clean before the popup closes,
        // since its content is now stored; after a failure it keeps its unsaved state.
        form.current?.markAsClean();
        close?.();
      } catch (error) {
        setReasons(explainFailure(error));
      } finally {
        // Runs after failures too, so that the Save button doesn't stay marked as busy.
        setIsSaving(false);
      }
    });
  };
  return (
    <PopupWrapper width="small" onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <FormControl ref={form} displayErrors={isSubmitted} onSubmit={save}>
          <LayoutColumns isForm>
            {reasons.length > 0 && (
              <InlineMessages>
                <InlineMessages.Error>{reasons.join(' ')}</InlineMessages.Error>
              </InlineMessages>
            )}
            <TextInputControl
              name="name"
              label={localize('reports.viewName')}
              value={value}
              maxlength={MAX_NAME_LENGTH}
              isRequired
              onChange={setValue}
            />
          </LayoutColumns>
        </FormControl>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={isSaving}
          onClick={save}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
