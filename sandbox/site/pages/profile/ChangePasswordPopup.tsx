/*
 * Shows a form, described by the service, in which the user changes the password. The loaded
 * description gets an extra check of the repeated password before it becomes the form's model, and
 * the same loaded state is sent along with the change. Saving passes three gates: the form's own
 * validation, the verdict of the new password's field, and a finished load. A refused change
 * leaves the popup open; a successful one closes it and then informs the opener.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { focusField } from '../../../../ui/platform/components/formControls/control/focusField';
import { PasswordValidationContext } from '../../../../ui/platform/components/formControls/password/PasswordValidationContext';
import { PopupWrapper } from '../../../../ui/platform/components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../ui/platform/components/popups/ViewPopupService';
import { useAsync, useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { LeaveGuard } from '../../../../ui/platform/core/unsavedChanges/LeaveGuard';
import { VALIDATION_RULES } from '../../../../ui/platform/fluentForms/form/VALIDATION_RULES';
import { FluentFormPopup } from '../../../../ui/platform/fluentForms/popup/FluentFormPopup';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { changePassword, loadPasswordForm } from '../../data/password';
import { LoadFailure } from '../../parts/Loaded';
import '../../../../ui/platform/components/modals/texts';
import './texts';

interface ChangePasswordPopupProps extends ShownInPopup {
  onChanged: () => void;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

export function ChangePasswordPopup({ onChanged, close, ref }: ChangePasswordPopupProps) {
  const form = useFluentForm({ isCheckDirtyState: true, close });
  // Lets the holder of the ref close the popup by way of the leave guard, not directly.
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }), []);
  // The comparison must be added before the model is initialized, or the form wouldn't know the
  // rule. For example, 'abcd' repeated as 'abce' gives the message, while an empty repetition
  // passes this particular rule.
  const load = useEvent(async () => {
    const state = await loadPasswordForm();
    form.initFluentFormModel(addComparison(state.form));
    return state;
  });
  const { data: state, error, isLoading, refresh } = useAsync(load);

  /** Whether the new password breaks a rule, as its field reports. */
  const isNewUnfit = useRef(true);
  // Created once, so the context value stays the same and its consumers don't render again because
  // of it.
  const validation = useMemo(
    () => ({
      // Written to a ref, since the verdict is needed only when saving and needn't cause a render.
      // It starts as true, so nothing is sent before the field has reported a fit password.
      updateNewPasswordErrorStatus(isUnfit: boolean) {
        isNewUnfit.current = isUnfit;
      },
      // Does nothing, as nothing here depends on whether the current password is empty.
      updateCurrentPasswordEmptyStatus() {},
    }),
    [],
  );

  const body = useRef<HTMLDivElement>(null);
  const save = useEvent(async () => {
    form.removeAllMessages();
    // `validate` comes first so that it runs in each attempt, even when the new password is
    // already known to be unfit.
    if (!form.validate() || isNewUnfit.current || !state) {
      // Waits for the next render, which marks the invalid fields.
      requestAnimationFrame(() => focusField(body.current?.querySelector('[aria-invalid=true]')));
      return;
    }
    // Set only when the request succeeds. After a refusal it is still false, which tells the two
    // outcomes apart once the request has been handled.
    let isChanged = false;
    const request = changePassword(form.getFormData(), state).then(() => {
      isChanged = true;
    });
    await form.handleRawRequest(request);
    if (!isChanged) {
      // Scrolls to the service's reasons for refusing the password, which stand above the fields.
      body.current?.scrollTo({ top: 0 });
      return;
    }
    // The fields still hold the typed passwords, so a normal close would count them as unsaved
    // changes.
    form.closeSkipDirtyCheck();
    onChanged();
  });
  useEffect(() => {
    const element = body.current;
    // Limited to input elements, so Enter on a button in the body keeps its usual effect and
    // doesn't save as well.
    const saveOnEnter = ({ key, target }: KeyboardEvent) => {
      if (key === 'Enter' && target instanceof HTMLInputElement) save();
    };
    element?.addEventListener('keydown', saveOnEnter);
    return () => element?.removeEventListener('keydown', saveOnEnter);
  }, [save]);
  return (
    <PasswordValidationContext value={validation}>
      <FluentFormPopup
        title={localize('site.settings.password.change')}
        popupWidth={PopupWrapper.WIDTH.SMALL}
        popupBodyRef={body}
        onClose={() => close?.()}
        notice={
          error !== undefined && !isLoading ? (
            <LoadFailure error={error} onRetry={refresh} />
          ) : undefined
        }
        fluentFormModel={form.fluentFormModel}
        onChangeFluentFormModel={form.changeFluentFormModel}
        renderToolbar={() => (
          <>
            <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
            <StyledButton
              primary
              label={localize('site.settings.password.change')}
              disabled={!state}
              onClick={save}
            />
          </>
        )}
      />
    </PasswordValidationContext>
  );
}

/** The repeated password is only checked here, and isn't sent. */
const addComparison = (tree: FormNode) =>
  new FormModel(tree)
    .updateField('repeated_password', (field) =>
      field
        .setIsExcludeFromPayload(true)
        .addValidation(
          VALIDATION_RULES.CUSTOM(
            ({ value, allValues }) =>
              Boolean(value) &&
              value !== allValues.new_password && [
                { message: localize('site.settings.password.differs') },
              ],
          ),
        ),
    )
    .toPlainObject();
