import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect, useRef, useState } from 'react';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { focusField } from '../../../../ui/platform/components/formControls/control/focusField';
import { useEvent, useLazyRef } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { FieldRendererRegistry } from '../../../../ui/platform/fluentForms/kinds/FieldRendererRegistry';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import type { FluentFormHandle } from '../../../../ui/platform/fluentForms/view/useScrollToWidget';
import { FormModel } from '../../../../ui/platform/forms/models';
import { loadPerson } from '../../data/people';
import { loadProfile, saveProfile } from '../../data/profile';
import { FieldRefusals } from '../../parts/FieldRefusals';
import { useStored } from '../../parts/useStored';
import { completeProfile } from './completeProfile';
import './texts';

/** What draws them is fetched beside the form: its first section can be used while the others load. */
const FIRST_KINDS = ['text-input', 'datepicker'];

/** What the site's header covers, in px. */
const HEADER_HEIGHT = 64;

/** The signed-in person's record as a form, and what becomes of its entries. */
export function useProfileForm() {
  const form = useFluentForm({ isCheckDirtyState: true });
  const refusals = useLazyRef(() => new FieldRefusals()).current;
  const [isSaving, setIsSaving] = useState(false);
  const [discards, setDiscards] = useState(0);
  const layout = useRef<FluentFormHandle>(null);

  const load = useEvent(async () => {
    const [tree, person] = await Promise.all([
      loadProfile(),
      loadPerson(User.account_id ?? ''),
      FieldRendererRegistry.load(FIRST_KINDS),
    ]);
    form.initFluentFormModel(refusals.watch(completeProfile(tree)));
    return { person };
  });

  /** They stand above the sections. A page on which they can be seen stays where it is. */
  const showMessages = () => {
    const { top = 0 } = document.querySelector('.site-profile form')?.getBoundingClientRect() ?? {};
    if (top < HEADER_HEIGHT) layout.current?.scrollToTop();
  };

  const isJustRefused = useRef(false);
  useEffect(() => {
    if (!isJustRefused.current) return;
    isJustRefused.current = false;
    const wrong = document.querySelector('.site-profile [aria-invalid=true]');
    if (wrong) focusField(wrong);
    else showMessages();
  });

  /** The service may write values in another way, or hide them from now on. What was typed since stays. */
  const takeStored = (sent: readonly (readonly [string, unknown])[], stored: FormModel) => {
    const values = stored.toValues();
    for (const [name, value] of sent) {
      if (form.getFieldValue(name) === value) form.resetFieldValue(name, values[name]);
    }
  };

  const save = async () => {
    // Enter sends the form while the button is at work, too.
    if (isSaving || !form.fluentFormModel) return;
    refusals.clear();
    form.removeAllMessages();
    isJustRefused.current = !form.validate();
    if (isJustRefused.current) return;
    setIsSaving(true);
    const data = form.getFormData();
    const sent = Object.keys(data).map((name) => [name, form.getFieldValue(name)] as const);
    const saving = saveProfile(data);
    await form.handleRawRequest(saving, {
      isShowProcessing: false,
      success: { successMessage: localize('site.profile.profileSaved') },
    });
    try {
      takeStored(sent, new FormModel(await saving));
      showMessages();
      // The header and the menu show the name too.
      UserLoader.updateUser().catch(console.error);
    } catch (failure) {
      refusals.show(failure, form);
      isJustRefused.current = true;
    }
    setIsSaving(false);
  };

  const discard = () => {
    if (!form.fluentFormModel) return;
    refusals.clear();
    const tree = new FormModel(form.fluentFormModel)
      .revertValueToTheInitialState()
      .clearErrors()
      .clearMessages()
      .setIsErrorVisible(false);
    for (const name of Object.keys(tree.toValues())) {
      tree.updateField(name, (field) => field.setInternalErrors([]));
    }
    form.changeFluentFormModel(tree.toPlainObject());
    setDiscards(discards + 1);
  };

  const model = form.fluentFormModel && new FormModel(form.fluentFormModel);
  return {
    form,
    stored: useStored(load),
    layout,
    isSaving,
    isChanged: Boolean(model && (model.getIsDirty() || model.getInternalErrors().length)),
    /** The key of fields whose text may stand for no value: what is half typed goes with what is discarded. */
    discards,
    save,
    discard,
  };
}
