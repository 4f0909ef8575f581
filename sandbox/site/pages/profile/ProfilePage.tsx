import { localize } from '@tovu/i18n';
import { Fragment, useCallback } from 'react';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import type { DrawField } from '../../../../ui/platform/fluentForms/view/viewContract';
import { drawSaveButtons, markUnsaved } from '../../parts/drawSaveButtons';
import { Arriving } from '../../parts/Loaded';
import { SectionsMenu, useHasNoColumn } from '../../parts/SectionsMenu';
import { Subtitle } from '../../parts/Subtitle';
import { ProfilePhoto } from './ProfilePhoto';
import { useProfileForm } from './useProfileForm';
import { WaitingProfile } from './WaitingProfile';
import '../../layout/texts';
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
  const sections = (form.fluentFormModel?.children ?? []).flatMap(({ name, _display = {} }) =>
    'label' in _display ? [{ name, title: String(_display.label) }] : [],
  );
  const hasNoColumn = useHasNoColumn();
  const isPhone = useIsMobileBreakpoint();
  const buttons = drawSaveButtons({ isChanged, isSaving, save, discard });
  return (
    <PageLayout className={classNames('site-profile', markUnsaved(isChanged))}>
      <Header title={localize('site.myProfile')}>
        <Header.HeaderActions buttons={buttons} />
      </Header>
      <MiniSubHeader actions={<MiniSubHeader.Actions buttons={buttons} />} />
      <Content>
        <Subtitle>{localize('site.profile.subtitle')}</Subtitle>
        <Arriving stored={stored} skeleton={<WaitingProfile />}>
          {({ person }) => (
            <>
              <ProfilePhoto person={person}>
                {/* On phones, folded sections are a list of their own. */}
                {hasNoColumn && !isPhone && (
                  <SectionsMenu
                    sections={sections.map(({ title }) => title)}
                    onJump={(index) =>
                      layout.current?.scrollToWidget({ widgetName: sections[index]?.name })
                    }
                  />
                )}
              </ProfilePhoto>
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
