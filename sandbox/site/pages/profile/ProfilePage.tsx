import { localize } from '@tovu/i18n';
import { Fragment, useCallback } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import type { DrawField } from '../../../../ui/platform/fluentForms/view/viewContract';
import { Arriving } from '../../parts/Loaded';
import { Subtitle } from '../../parts/Subtitle';
import { ProfilePhoto } from './ProfilePhoto';
import { useProfileForm } from './useProfileForm';
import { WaitingProfile } from './WaitingProfile';
import '../../../../ui/platform/components/modals/texts';
import '../../layout/texts';
import '../../parts/texts';
import './ProfilePage.css';
import './texts';

const { Header, MiniSubHeader, Content, Footer } = PageLayout;

/** All that the company knows of the signed-in person. The service says what the form holds. */
export function ProfilePage() {
  const { form, stored, layout, isSaving, isChanged, discards, save, discard } = useProfileForm();
  const drawField = useCallback<DrawField>(
    ({ renderDefault }) => <Fragment key={discards}>{renderDefault()}</Fragment>,
    [discards],
  );
  const buttons = [
    <StyledButton
      key="discard"
      label={localize('site.discardChanges')}
      disabled={!isChanged || isSaving}
      onClick={() => {
        discard();
        focusNeighbour(document.activeElement);
      }}
    />,
    <StyledButton
      key="save"
      primary
      label={localize('actions.save')}
      disabled={!form.fluentFormModel}
      aria-busy={isSaving}
      onClick={save}
    />,
  ];
  return (
    <PageLayout className="site-profile">
      <Header title={localize('site.myProfile')}>
        <Header.HeaderActions buttons={buttons} />
      </Header>
      <MiniSubHeader actions={<MiniSubHeader.Actions buttons={buttons} />} />
      <Content>
        <Subtitle>{localize('site.profile.subtitle')}</Subtitle>
        <Arriving stored={stored} skeleton={<WaitingProfile />}>
          {({ person }) => (
            <>
              <ProfilePhoto person={person} />
              <FormControl onSubmit={save}>
                {form.fluentFormModel && (
                  <FluentForm
                    anchorLinksLayoutRef={layout}
                    isAllowedOwnScroll={false}
                    isConsiderStickyHeader
                    fluentFormModel={form.fluentFormModel}
                    onChangeFluentFormModel={form.changeFluentFormModel}
                    onRenderField={drawField}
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

/** A button that can't be pressed any more would take the focus along. */
const focusNeighbour = (button: Element | null) =>
  button?.parentElement?.parentElement?.querySelector('button')?.focus();
