/*
 * Ends a form with its buttons and the outcome of saving. It keeps no form state of its own: the
 * flags and the two actions come in as props, are collected in `form`, and decide what is drawn.
 * Failures arrive separately and go to `FormMessages`, which also receives the success message
 * once `isSaved` is set.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { FormActions } from '../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { useSteadyFooter } from '../../../ui/platform/components/formControls/baseInput/useSteadyFooter';
import { InlineMessages } from '../../../ui/platform/components/messages/InlineMessages';
import { FormMessages } from './FormMessages';
import { usePassFocusOn } from './usePassFocusOn';
import type { SavedForm } from './useSavedForm';
import '../../../ui/platform/components/modals/texts';
import './texts';

interface SaveActionsProps
  extends Pick<SavedForm, 'save' | 'discard' | 'isDirty' | 'isSaving' | 'isSaved'> {
  failures: string[];
  /** The message that is shown after everything was saved. */
  children: ReactNode;
}

/** The buttons and messages at the end of a form. */
export function SaveActions({ failures, children, ...form }: SaveActionsProps) {
  // Never appears during a click: on phones, it takes half of the save button's room.
  const discardButton = useSteadyFooter(
    form.isDirty && <DiscardButton isDisabled={form.isSaving} onClick={form.discard} />,
  );
  // While a save is running, the save button is only marked as busy, whereas the discard button is
  // disabled.
  return (
    <>
      <FormActions>
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={form.isSaving}
          onClick={form.save}
        />
        {discardButton}
      </FormActions>
      <FormMessages failures={failures}>
        {form.isSaved && <InlineMessages.Success>{children}</InlineMessages.Success>}
      </FormMessages>
    </>
  );
}

interface DiscardButtonProps {
  isDisabled: boolean;
  onClick: () => void;
}

function DiscardButton({ isDisabled, onClick }: DiscardButtonProps) {
  // The hook is called here rather than in `SaveActions`, so that its ref lives exactly as long as
  // the button, which comes and goes with `isDirty`.
  const button = usePassFocusOn<HTMLButtonElement>();
  return (
    <StyledButton
      buttonRef={button}
      label={localize('site.discardChanges')}
      disabled={isDisabled}
      onClick={onClick}
    />
  );
}
