/*
 * Loads one employee by the id in the address and lays the personal page out around the result:
 * header, quick links, sections and footer. The loaded data, the list of sections and the scroll
 * handle are held here and passed down, so header and workspace work on the same ones. Forms in
 * the content join the group from `useFormGroup`, whose state decides which buttons the footer
 * shows and whether the page is marked as unsaved. A completed time-off request raises a counter,
 * which makes the workspace renew its time-off section.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { useSteadyFooter } from '../../../../ui/platform/components/formControls/baseInput/useSteadyFooter';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import type { AnchorLinksLayoutHandle } from '../../../../ui/platform/components/sections/AnchorLinksLayout';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { NavigationModel } from '../../../../ui/platform/core/navigation/NavigationModel';
import { useEffectOnce } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { Router } from '../../../../ui/platform/core/router/Router';
import { loadPerson } from '../../data/people';
import { nameShownPage } from '../../layout/place';
import { markUnsaved, renderSaveButtons } from '../../parts/renderSaveButtons';
import { FormGroupContext, useFormGroup } from '../../parts/useFormGroup';
import { useShownOutcome } from '../../parts/useShownOutcome';
import { useStored } from '../../parts/useStored';
import { recordVisit } from '../people/VisitedPeople';
import { listContacts } from './contacts';
import { PersonHead } from './PersonHead';
import { PersonWorkspace, type SectionName } from './PersonWorkspace';
import '../../layout/texts';
import './PersonPage.css';

const { Header, MiniSubHeader, Content, Footer } = PageLayout;

/** The sections of the page. Colleagues can only see the first two. */
const SECTIONS: readonly SectionName[] = ['contact', 'job', 'hours', 'documents', 'timeOff'];

/** All data about an employee of the company. */
export function PersonPage() {
  // Read on the first render and then kept, so a later change of the address doesn't switch a
  // mounted page to another employee.
  const [accountId] = useState(() => Number(Router.getParam('id')));
  // React calls the outer function once and keeps the inner one, so `load` stays the same function
  // on later renders. With a single function, React would call it at once and keep its promise
  // instead.
  const [load] = useState(() => () => loadPerson(accountId));
  const stored = useStored(load);
  const [timeOffRequests, setTimeOffRequests] = useState(0);
  const { layout, showOutcome } = useShownOutcome<AnchorLinksLayoutHandle>();
  const { group, ...forms } = useFormGroup(showOutcome);
  useEffectOnce(recordVisit);
  const person = stored.data;
  const name = person?.display_name;
  // Nothing is reported while the name is undefined or empty, so the page isn't named before the
  // employee has loaded.
  useEffect(() => {
    if (name) nameShownPage(name);
  }, [name]);

  const canEdit = NavigationModel.manager.length > 0 || accountId === User.account_id;
  // A colleague gets ['contact', 'job']. Header and workspace need the same array, because
  // `onJump` hands an index into it to the layout's scroll handle.
  const sections = canEdit ? SECTIONS : SECTIONS.slice(0, 2);
  const saveButtons = canEdit ? renderSaveButtons(forms) : [];
  const contactButtons = listContacts(person).map(({ label, icon, isDisabled, open }) => (
    <StyledButton
      key={label}
      label={label}
      iconClasses={icon}
      disabled={isDisabled}
      onClick={open}
    />
  ));
  // Unsaved changes take precedence: the contact buttons make way for the save buttons until the
  // forms are unchanged again.
  const footerButtons = useSteadyFooter(forms.isChanged ? saveButtons : contactButtons);
  const links = {
    accountId: person?.account_id,
    fullName: name,
    nameAbbreviation: person?.abbr,
    photoUrl: person?._links.photo_href,
    // Other action types leave the count alone. It serves as the key of the time-off section, so
    // going from 0 to 1 mounts a new section, which loads its data again.
    onActionCompleted(type: string) {
      if (type === 'request-time-off') setTimeOffRequests(timeOffRequests + 1);
    },
  };
  return (
    <PageLayout
      className={classNames(
        'site-person-page',
        stored.isLoading && !person && 'm-waiting',
        markUnsaved(forms.isChanged),
      )}
    >
      <Header
        title={name ?? localize('site.personalFile')}
        // `PersonHead` renders the links to other employees itself, in the visible order for the Tab key.
        isShowObjectScroller={false}
        renderCustomContent={() => (
          <PersonHead
            person={person}
            links={links}
            sections={sections}
            onJump={(index) => layout.current?.scrollToItem(index)}
          />
        )}
      >
        <Header.HeaderActions buttons={saveButtons} />
      </Header>
      <MiniSubHeader
        miniSubHeaderCustomContent={<MiniSubHeader.EmployeeQuickLinks {...links} />}
        actions={<MiniSubHeader.Actions buttons={saveButtons} />}
      />
      <Content>
        <FormGroupContext value={group}>
          <PersonWorkspace
            accountId={accountId}
            stored={stored}
            layout={layout}
            isSaved={forms.isSaved}
            timeOffRequests={timeOffRequests}
            sections={sections}
            canEdit={canEdit}
          />
        </FormGroupContext>
      </Content>
      <Footer>
        <Footer.FooterActions buttons={footerButtons} />
      </Footer>
    </PageLayout>
  );
}
