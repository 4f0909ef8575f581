/*
 * Shows the user's photo and job above a form whose fields the service describes, and offers the
 * same save and discard buttons in the header, the sub-header and the footer. The state and the
 * actions come from useProfileForm, while this component draws them and adds ways to jump to a
 * section. Until the record has arrived, a placeholder takes the place of photo and form.
 */
import { localize } from '@tovu/i18n';
import { Fragment, useCallback, useEffect } from 'react';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { Router } from '../../../../ui/platform/core/router/Router';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import type { RenderField } from '../../../../ui/platform/fluentForms/view/viewContract';
import { Arriving } from '../../parts/Loaded';
import { markUnsaved, renderSaveButtons } from '../../parts/renderSaveButtons';
import { SectionsMenu, useHasNoColumn } from '../../parts/SectionsMenu';
import { Subtitle } from '../../parts/Subtitle';
import { ProfilePhoto } from './ProfilePhoto';
import { useProfileForm } from './useProfileForm';
import { WaitingProfile } from './WaitingProfile';
import '../../layout/texts';
import './ProfilePage.css';
import './texts';

const { Header, MiniSubHeader, Content, Footer } = PageLayout;

/** All data that the company has about the user. The service defines the form's fields. */
export function ProfilePage() {
  const { form, stored, layout, isSaving, isChanged, discards, save, discard } = useProfileForm();
  // A discard raises the count and so changes the key, which makes React drop each field with its
  // inner state and mount a new one. Without this, half-typed input would stay visible, since the
  // form's model never held it. Between discards the callback stays the same function, so the form
  // isn't handed a new renderer at each edit.
  const renderField = useCallback<RenderField>(
    ({ renderDefault }) => <Fragment key={discards}>{renderDefault()}</Fragment>,
    [discards],
  );
  // Children without a label give no entry. Before the form is filled there are no children, and
  // the list is empty.
  const sections = (form.fluentFormModel?.children ?? []).flatMap(({ name, _display = {} }) =>
    'label' in _display ? [{ name, title: String(_display.label) }] : [],
  );
  // The effect below needs this flag, because there is nothing to scroll to until the sections
  // exist.
  const isFormShown = sections.length > 0;
  // Links to a section of this page name it in their address.
  useEffect(() => {
    // The effect depends on whether the form is shown, not on its model. An edit creates a new
    // model but leaves the flag true, so typing doesn't by itself scroll the page back to the
    // linked section.
    const { section } = Router.getParams();
    if (isFormShown && section) layout.current?.scrollToWidget({ widgetName: section });
  }, [isFormShown, layout]);
  const hasNoColumn = useHasNoColumn();
  const isPhone = useIsMobileBreakpoint();
  // Described once and handed to all three bars, so that they agree on what is enabled and what is
  // being saved.
  const buttons = renderSaveButtons({ isChanged, isSaving, save, discard });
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
                {/* Phones need no menu: the collapsed sections already look like a list of titles. */}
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
                    onRenderField={renderField}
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
