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

/** Types of the first section's fields. Their code loads with the form, so it can be used early. */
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

/** The form for the user's own record, and the functions that save or discard changes. */
export function useProfileForm() {
  const form = useFluentForm({ isCheckDirtyState: true });
  const refusals = useLazyRef(() => new FieldRefusals()).current;
  const [isSaving, setIsSaving] = useState(false);
  const [discards, setDiscards] = useState(0);
  const { layout, showOutcome } = useShownOutcome();

  const stored = useStored(loadOwnRecord);
  const tree = stored.data?.tree;
  const [begunWith, setBegunWith] = useState<FormNode>();
  // Fills the form while rendering, not in an effect, so that a preloaded record is visible at once.
  if (tree && tree !== begunWith) {
    setBegunWith(tree);
    form.initFluentFormModel(refusals.watch(completeProfile(tree)));
  }

  const save = async () => {
    // The form as it is sent. While a save is running, the Enter key must not send it again.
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
    let isSaved = false;
    try {
      // Takes over the stored values, which the service may write in another way, or hide from now on.
      takeStored(form, await saving, new FormModel(sent).toValues());
      isSaved = true;
      // Updates the user's name in the site's header and menu, since it may have changed.
      UserLoader.updateUser().catch(console.error);
    } catch (failure) {
      refusals.show(failure, form);
      if (isOutdated(failure)) {
        await loadProfile()
          .then((stored) => takeStored(form, stored, unchanged.toValues()))
          .catch(console.error);
      }
    }
    showOutcome(isSaved);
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
    /** The key of the fields. Discarding changes mounts them again, which also removes incomplete input. */
    discards,
    save,
    discard,
  };
}
