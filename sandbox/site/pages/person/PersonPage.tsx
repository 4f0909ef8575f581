import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Notes } from '../../../../ui/platform/components/notes/Notes';
import type { LinksModel } from '../../../../ui/platform/components/notes/notesSlot';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { NavigationModel } from '../../../../ui/platform/core/navigation/NavigationModel';
import { SystemBrowser } from '../../../../ui/platform/core/navigation/SystemBrowser';
import { Router } from '../../../../ui/platform/core/router/Router';
import { loadPerson, type Person } from '../../data/people';
import { useStored } from '../../parts/useStored';
import { PersonWorkspace } from './PersonWorkspace';
import '../../layout/texts';
import './PersonPage.css';
import './texts';

const { Header, MiniSubHeader, Content, Footer } = PageLayout;

/** All about somebody who works for the company. */
export function PersonPage() {
  const [accountId] = useState(() => Number(Router.getParam('id')));
  const [load] = useState(() => () => loadPerson(accountId));
  const stored = useStored(load);
  const [timeOffRequests, setTimeOffRequests] = useState(0);
  const [noteLinks, setNoteLinks] = useState<LinksModel>();
  const person = stored.data;
  const actions = drawActions(person);
  const links = {
    accountId: person?.account_id,
    fullName: person?.display_name,
    nameAbbreviation: person?.abbr,
    photoUrl: person?._links.photo_href,
    onActionCompleted(type: string) {
      if (type === 'request-time-off') setTimeOffRequests(timeOffRequests + 1);
    },
  };
  return (
    <PageLayout appearance={PageLayout.APPEARANCE.WORKSPACE}>
      <Header
        title={localize('site.personalFile')}
        renderCustomContent={() => (
          <div className="site-person-head">
            <Header.EmployeeQuickLinks
              {...links}
              employeeId={person?.employee_id}
              userPictureSize="medium"
            />
            <Notes linksModel={noteLinks ?? person?.links} onChangeLinksModel={setNoteLinks} />
          </div>
        )}
      >
        <Header.HeaderActions buttons={actions} />
      </Header>
      <MiniSubHeader miniSubHeaderCustomContent={<MiniSubHeader.EmployeeQuickLinks {...links} />} />
      <Content>
        <PersonWorkspace
          accountId={accountId}
          stored={stored}
          timeOffRequests={timeOffRequests}
          canEdit={NavigationModel.manager.length > 0 || accountId === User.account_id}
        />
      </Content>
      <Footer>
        <Footer.FooterActions buttons={actions} />
      </Footer>
    </PageLayout>
  );
}

/** Their places are kept until the person has come. */
const drawActions = (person?: Person) => [
  <StyledButton
    key="email"
    label={localize('site.person.email')}
    iconClasses="icon-email"
    disabled={!person?.email}
    onClick={() => SystemBrowser.open(`mailto:${person?.email}`, '_self')}
  />,
  <StyledButton
    key="call"
    label={localize('site.person.call')}
    iconClasses="icon-phone"
    disabled={!person?.phone}
    onClick={() => SystemBrowser.open(`tel:${person?.phone}`, '_self')}
  />,
  <StyledButton
    key="share"
    label={localize('site.person.share')}
    iconClasses="icon-share"
    disabled={!person}
    onClick={() =>
      ShareButton.openSharePopup([{ link: location.href, qrTitle: person?.display_name ?? '' }])()
    }
  />,
];
