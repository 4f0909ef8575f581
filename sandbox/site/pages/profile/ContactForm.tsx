import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import type { FormControlHandle } from '../../../../ui/platform/components/formControls/control/FormControl';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { type ContactData, type Person, saveContactData } from '../../data/people';
import { explainFailure } from '../../data/siteService';
import { FormMessages } from '../../parts/FormMessages';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import '../../../../ui/platform/components/modals/texts';
import './texts';

/** A refused save keeps all entries and shows the service's words below them. */
export function ContactForm({ person }: { person: Person }) {
  const [saved, setSaved] = useState<ContactData>(person);
  const [data, setData] = useState<ContactData>(person);
  const [state, setState] = useState<'' | 'checked' | 'saving' | 'saved'>('');
  const [failures, setFailures] = useState<string[]>([]);
  const [isDirty, setIsDirty] = useState(false);
  const form = useRef<FormControlHandle>(null);
  const isSaving = state === 'saving';

  /** Who types on while the form is being saved has unsaved changes again. */
  const isNewest = useEvent((sent: ContactData) => sent === data);
  const send = async () => {
    setState('saving');
    try {
      await saveContactData(person.account_id, data);
      setSaved(data);
      setState(isNewest(data) ? 'saved' : '');
      if (isNewest(data)) await form.current?.markAsClean();
      // The header and the menu show the name too.
      UserLoader.updateUser().catch(console.error);
    } catch (failure) {
      setFailures(explainFailure(failure));
      setState('checked');
    }
  };
  const save = () => {
    // Enter sends the form while the button is at work, too.
    if (isSaving) return;
    setFailures([]);
    setState('checked');
    form.current?.validate(({ valid }) => {
      if (valid) send();
      else form.current?.focus(true);
    });
  };
  const discard = () => {
    setData(saved);
    setFailures([]);
    setState('');
    form.current?.markAsClean();
  };
  const field = (name: keyof ContactData) => ({
    name,
    value: data[name],
    label: localize(`site.profile.${name}`),
    onChange: (value: string) => {
      setData((old) => ({ ...old, [name]: value }));
      setState((old) => (old === 'saved' ? '' : old));
    },
  });
  return (
    <FormControl
      ref={form}
      displayErrors={state === 'checked'}
      onSubmit={save}
      onChange={(_valid, dirty) => setIsDirty(dirty)}
    >
      <LayoutColumns isForm layout={2}>
        <TextInputControl {...field('first_name')} required />
        <TextInputControl {...field('last_name')} />
        <TextInputControl {...field('email')} type="email" required />
        <TextInputControl {...field('phone')} type="tel" />
      </LayoutColumns>
      {/* With it, Enter sends the form. */}
      <button type="submit" hidden />
      <FormActions>
        <StyledButton
          primary
          label={localize('actions.save')}
          aria-busy={isSaving}
          onClick={save}
        />
        {isDirty && <DiscardButton isDisabled={isSaving} onClick={discard} />}
      </FormActions>
      <FormMessages failures={failures}>
        {state === 'saved' && (
          <InlineMessages.Success>{localize('site.profile.saved')}</InlineMessages.Success>
        )}
      </FormMessages>
    </FormControl>
  );
}

interface DiscardButtonProps {
  isDisabled: boolean;
  onClick: () => void;
}

function DiscardButton({ isDisabled, onClick }: DiscardButtonProps) {
  const button = usePassFocusOn<HTMLButtonElement>();
  return (
    <StyledButton
      buttonRef={button}
      label={localize('site.profile.discard')}
      disabled={isDisabled}
      onClick={onClick}
    />
  );
}
