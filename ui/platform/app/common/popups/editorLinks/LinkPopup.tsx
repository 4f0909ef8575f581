/*
 * Draws the popup that different kinds of link share; the caller supplies the title, the form and
 * the tracking ids. The form is built from the link's current values, and useFluentForm then holds
 * its state and guards unsaved changes. Saving validates, reads the values, closes the popup and
 * hands the values to the caller, in that order.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useCallback, useImperativeHandle } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { POPUP_WIDTH } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { FluentFormPopup } from '../../../../fluentForms/popup/FluentFormPopup';
import { useFluentForm } from '../../../../fluentForms/saving/useFluentForm';
import type { FormNode } from '../../../../forms/pageModel';
import './texts';

export interface LinkPopupProps<Values> extends ShownInPopup {
  /** The values of the link that the user edits. */
  data?: Values;
  onSave: (values: Values) => void;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

interface LinkPopupSettings<Values> {
  title: string;
  buildForm: (values?: Values) => FormNode;
  trackingIds: { CLOSE: string; SAVE: string };
}

/** A popup in which the user creates or edits a link in a text editor. */
export function LinkPopup<Values>({
  data,
  onSave,
  close,
  ref,
  title,
  buildForm,
  trackingIds,
}: LinkPopupProps<Values> & LinkPopupSettings<Values>) {
  // The builder keeps its identity while buildForm and data stay the same, so callers should pass
  // a buildForm that isn't created anew on each render.
  const form = useFluentForm({
    isCheckDirtyState: true,
    close,
    fluentFormModelBuilderFn: useCallback(() => buildForm(data), [buildForm, data]),
  });
  // Closing through the ref takes the route of LeaveGuard, so it doesn't bypass unsaved changes.
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }), []);

  const save = () => {
    // With invalid input the popup stays open and onSave isn't called.
    if (!form.validate()) return;
    const values = form.getFormData() as Values;
    // Skips the question about unsaved changes, because the values were read above and are about
    // to be handed over.
    form.closeSkipDirtyCheck();
    onSave(values);
  };
  return (
    <FluentFormPopup
      title={title}
      popupWidth={POPUP_WIDTH.SMALL}
      onClose={form.handleClose}
      fluentFormModel={form.fluentFormModel}
      onChangeFluentFormModel={form.changeFluentFormModel}
      renderToolbar={() => (
        <>
          <StyledButton
            label={localize('actions.cancel')}
            trackingId={trackingIds.CLOSE}
            onClick={form.handleClose}
          />
          <StyledButton
            primary
            label={localize('actions.save')}
            trackingId={trackingIds.SAVE}
            onClick={save}
          />
        </>
      )}
    />
  );
}
