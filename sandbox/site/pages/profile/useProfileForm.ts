import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { useLazyRef } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { FieldRendererRegistry } from '../../../../ui/platform/fluentForms/kinds/FieldRendererRegistry';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { loadPerson } from '../../data/people';
import { loadProfile, saveProfile } from '../../data/profile';
import { isOutdated } from '../../data/saveChanges';
import { FieldRefusals } from '../../parts/FieldRefusals';
import { getUnchanged, takeStored } from '../../parts/storedFields';
import { useShownOutcome } from '../../parts/useShownOutcome';
import { useStored } from '../../parts/useStored';
import { completeProfile } from './completeProfile';
import './texts';

/** What draws them is fetched beside the form: its first section can be used while the others load. */
const FIRST_KINDS = ['text-input', 'datepicker'];

export async function loadOwnRecord() {
  const [tree, person] = await Promise.all([
    loadProfile(),
    loadPerson(User.account_id ?? ''),
    loadFirstKinds(),
  ]);
  return { tree, person };
}

export const loadFirstKinds = () => FieldRendererRegistry.load(FIRST_KINDS);

/** The signed-in person's record as a form, and what becomes of its entries. */
export function useProfileForm() {
  const form = useFluentForm({ isCheckDirtyState: true });
  const refusals = useLazyRef(() => new FieldRefusals()).current;
  const [isSaving, setIsSaving] = useState(false);
  const [discards, setDiscards] = useState(0);
  const { layout, showOutcome } = useShownOutcome();

  const stored = useStored(loadOwnRecord);
  const tree = stored.data?.tree;
  const [begunWith, setBegunWith] = useState<FormNode>();
  // What has been read ahead is rendered at once.
  if (tree && tree !== begunWith) {
    setBegunWith(tree);
    form.initFluentFormModel(refusals.watch(completeProfile(tree)));
  }

  const save = async () => {
    // Enter sends the form while the button is at work, too.
    const sent = form.fluentFormModel;
    if (isSaving || !sent) return;
    refusals.clear();
    form.removeAllMessages();
    if (!form.validate()) {
      showOutcome();
      return;
    }
    setIsSaving(true);
    const unchanged = getUnchanged(sent);
    const saving = saveProfile(form.getFormData(), unchanged.toPayload());
    await form.handleRawRequest(saving, {
      isShowProcessing: false,
      success: { successMessage: localize('site.profile.profileSaved') },
    });
    try {
      // The service may write values in another way, or hide them from now on.
      takeStored(form, await saving, new FormModel(sent).toValues());
      // The header and the menu show the name too.
      UserLoader.updateUser().catch(console.error);
    } catch (failure) {
      refusals.show(failure, form);
      if (isOutdated(failure)) {
        await loadProfile()
          .then((stored) => takeStored(form, stored, unchanged.toValues()))
          .catch(console.error);
      }
    }
    showOutcome();
    setIsSaving(false);
  };

  const discard = () => {
    if (!form.fluentFormModel) return;
    refusals.clear();
    const discarded = new FormModel(form.fluentFormModel)
      .revertValueToTheInitialState()
      .clearErrors()
      .clearMessages()
      .setIsErrorVisible(false);
    for (const name of Object.keys(discarded.toValues())) {
      discarded.updateField(name, (field) => field.setInternalErrors([]));
    }
    form.changeFluentFormModel(discarded.toPlainObject());
    setDiscards(discards + 1);
  };

  const model = form.fluentFormModel && new FormModel(form.fluentFormModel);
  return {
    form,
    stored,
    layout,
    isSaving,
    isChanged: Boolean(model && (model.getIsDirty() || model.getInternalErrors().length)),
    /** The key of fields whose text may stand for no value: what is half typed goes with what is discarded. */
    discards,
    save,
    discard,
  };
}
