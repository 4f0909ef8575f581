import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useRef, useState } from 'react';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { focusField } from '../../../../ui/platform/components/formControls/control/focusField';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { onDemand } from '../../../../ui/platform/core/react/onDemand';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import { FieldRendererRegistry } from '../../../../ui/platform/fluentForms/kinds/FieldRendererRegistry';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import type { FluentFormHandle } from '../../../../ui/platform/fluentForms/view/useScrollToWidget';
import { FormModel } from '../../../../ui/platform/forms/models';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { loadPerson } from '../../data/people';
import { loadProfile, saveProfile } from '../../data/profile';
import { Arriving } from '../../parts/Loaded';
import { Subtitle } from '../../parts/Subtitle';
import { useStored } from '../../parts/useStored';
import { completeProfile } from './completeProfile';
import '../../../../ui/platform/components/modals/texts';
import '../../layout/texts';
import '../../parts/texts';
import './ProfilePhoto.css';
import './texts';

const { Header, Content, Footer } = PageLayout;

/** Comes with its editor, for which the form doesn't wait. */
const ProfilePhoto = onDemand(
  async () => (await loadPart(import('./ProfilePhoto'))).ProfilePhoto,
  () => <div className="site-profile-photo" />,
);
/** What draws them is fetched beside the form: its first section can be used while the others load. */
const FIRST_KINDS = ['text-input', 'datepicker'];

/** All that the company knows of the signed-in person. The service says what the form holds. */
export function ProfilePage() {
  const form = useFluentForm({ isCheckDirtyState: true });
  const load = useEvent(async () => {
    const [tree, person] = await Promise.all([
      loadProfile(),
      loadPerson(User.account_id ?? ''),
      FieldRendererRegistry.load(FIRST_KINDS),
    ]);
    form.initFluentFormModel(completeProfile(tree));
    return { person };
  });
  const stored = useStored(load);
  const [isSaving, setIsSaving] = useState(false);
  const [discards, setDiscards] = useState(0);
  const layout = useRef<FluentFormHandle>(null);

  const save = async () => {
    // Enter sends the form while the button is at work, too.
    if (isSaving || !form.fluentFormModel) return;
    if (!form.validate()) {
      // Once the fields look wrong.
      setTimeout(() => focusField(document.querySelector('main [aria-invalid=true]')));
      return;
    }
    setIsSaving(true);
    const sent = form.getFormData();
    const values = Object.keys(sent).map((name) => [name, form.getFieldValue(name)] as const);
    const saving = saveProfile(sent);
    await form.handleRawRequest(saving, {
      isShowProcessing: false,
      success: { successMessage: localize('site.profile.profileSaved') },
    });
    setIsSaving(false);
    layout.current?.scrollToTop();
    const tree = await saving.catch(() => undefined);
    if (!tree) return;
    // The service may write it in another way, or hide it from now on. What was typed since then stays.
    const next = new FormModel(completeProfile(tree)).toValues();
    for (const [name, value] of values) {
      if (form.getFieldValue(name) === value) form.resetFieldValue(name, next[name]);
    }
    // The header and the menu show the name too.
    UserLoader.updateUser().catch(console.error);
  };
  const discard = () => {
    if (!form.fluentFormModel) return;
    const tree = new FormModel(form.fluentFormModel)
      .revertValueToTheInitialState()
      .clearErrors()
      .clearMessages()
      .setIsErrorVisible(false);
    form.changeFluentFormModel(tree.toPlainObject());
    setDiscards(discards + 1);
  };

  const model = form.fluentFormModel && new FormModel(form.fluentFormModel);
  const isChanged = model && (model.getIsDirty() || model.getInternalErrors().length > 0);
  const buttons = [
    <StyledButton
      key="save"
      primary
      label={localize('actions.save')}
      disabled={!model}
      aria-busy={isSaving}
      onClick={save}
    />,
    <StyledButton
      key="discard"
      label={localize('site.discardChanges')}
      disabled={!isChanged || isSaving}
      onClick={discard}
    />,
  ];
  return (
    <PageLayout>
      <Header title={localize('site.myProfile')}>
        <Header.HeaderActions buttons={buttons} />
      </Header>
      <Content>
        <Subtitle>{localize('site.profile.subtitle')}</Subtitle>
        <Arriving stored={stored}>
          {({ person }) => (
            <>
              <ProfilePhoto person={person} />
              <FormControl onSubmit={save}>
                {form.fluentFormModel && (
                  <FluentForm
                    // What is half typed goes with what is discarded.
                    key={discards}
                    anchorLinksLayoutRef={layout}
                    isAllowedOwnScroll={false}
                    isConsiderStickyHeader
                    fluentFormModel={form.fluentFormModel}
                    onChangeFluentFormModel={form.changeFluentFormModel}
                  />
                )}
              </FormControl>
            </>
          )}
        </Arriving>
      </Content>
      <Footer>
        <Footer.FooterActions buttons={buttons} />
      </Footer>
    </PageLayout>
  );
}
