/*
 * Renders the head of an employee's page, which can appear before the employee has been loaded:
 * `links` is always given, `person` may still be missing. Two separate questions shape the layout:
 * whether the screen is a phone, and whether the page lacks its side column. The first moves the
 * pager and hides the contact buttons, the second adds the menus for sections and visits. The
 * notes start from the employee's links and then follow their own state.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { IconButton } from '../../../../ui/platform/components/buttons/IconButton';
import {
  EmployeeLinks,
  type EmployeeLinksProps,
} from '../../../../ui/platform/components/employeeLinks/EmployeeLinks';
import { QuickLinks } from '../../../../ui/platform/components/employeeLinks/QuickLinks';
import { Notes } from '../../../../ui/platform/components/notes/Notes';
import { NotesButton } from '../../../../ui/platform/components/notes/NotesButton';
import type { LinksModel } from '../../../../ui/platform/components/notes/notesSlot';
import { ObjectScrollerService } from '../../../../ui/platform/components/objectScroller/ObjectScrollerService';
import { PageObjectScroller } from '../../../../ui/platform/components/pageLayout/header/PageObjectScroller';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import type { Person } from '../../data/people';
import { SectionsMenu, useButtonLook, useHasNoColumn } from '../../parts/SectionsMenu';
import { listContacts } from './contacts';
import { VisitsMenu } from './VisitsMenu';
import './PersonHead.css';
import './texts';

interface PersonHeadProps {
  person?: Person;
  links: EmployeeLinksProps;
  /** Called with the index of the section of the employee's page to which the user jumps. */
  onJump: (section: number) => void;
  /**
   * Names below `site.person` in the texts. Their order matters, since `onJump` reports a position
   * in this list.
   */
  sections: readonly string[];
}

/** The header of an employee's page: photo, job, buttons, and links to the next and previous employee. */
export function PersonHead({ person, links, sections, onJump }: PersonHeadProps) {
  const isPhone = useIsMobileBreakpoint();
  const isNarrow = useHasNoColumn();
  const look = useButtonLook();
  // Undefined until `Notes` reports a change. From then on it takes precedence over the links that
  // came with the employee.
  const [noteLinks, setNoteLinks] = useState<LinksModel>();
  // Asked once, on mounting, so the pager can't come or go between renders. 'id' is also the query
  // parameter in the links of the people list.
  const [hasPager] = useState(() => ObjectScrollerService.isAvailable('id'));
  // Either `false`, which React renders as nothing, or one element that is used in one of two
  // places: on top on phones, otherwise at the end of the line of buttons.
  const pager = hasPager && (
    <div className="site-person-head__pager">
      <PageObjectScroller />
    </div>
  );
  const { accountId, onActionCompleted } = links;
  return (
    <div className="site-person-head">
      {isPhone && pager}
      <EmployeeLinks {...links} userPictureSize="x-large" isShowQuickLinks={false}>
        <p className="site-person-head__job">{person && describeJob(person)}</p>
      </EmployeeLinks>
      <div className="site-person-head__line">
        <div className="site-person-head__actions">
          {isNarrow && (
            <SectionsMenu
              sections={sections.map((name) => localize(`site.person.${name}`))}
              onJump={onJump}
            />
          )}
          {/* On phones, the buttons to email, call and share are in the page's footer. */}
          {!isPhone &&
            listContacts(person).map(({ label, icon, isDisabled, open }) => (
              <IconButton
                key={label}
                iconName={icon}
                modifiers={look}
                isDisabled={isDisabled}
                onClick={open}
              >
                {label}
              </IconButton>
            ))}
          <Notes
            linksModel={noteLinks ?? person?.links}
            onChangeLinksModel={setNoteLinks}
            customIcon={NotesWithWord}
          />
          {accountId !== undefined && (
            <QuickLinks
              label={localize('site.person.quickLinks')}
              accountId={accountId}
              onActionCompleted={onActionCompleted}
              className={look}
            />
          )}
          {isNarrow && <VisitsMenu />}
        </div>
        {!isPhone && pager}
      </div>
    </div>
  );
}

/** The job and the employee's number. If they wrap, the dot between them ends the first line. */
function describeJob({ default_job: { display_name: job }, employee_id }: Person) {
  // An empty number stays falsy and gets no element, so the line below can tell whether there is
  // anything to separate.
  const number = employee_id && <span className="site-person-head__number">{employee_id}</span>;
  // The dot appears only between two existing parts, as in “Buyer · 1025”. With one part missing,
  // the other stands alone.
  return job && number ? (
    <>
      {job}&nbsp;· {number}
    </>
  ) : (
    job || number
  );
}

interface NotesWithWordProps {
  title: string;
  /**
   * A missing count is treated like 0: the button isn't marked as unread. A count of 3 marks it.
   */
  count?: number;
  onClick: () => void;
}

/**
 * Defined outside `PersonHead`, so its identity is stable. A component created during rendering
 * would be a new type each time, and React would mount the button again.
 */
const NotesWithWord = ({ title, count, onClick }: NotesWithWordProps) => (
  <NotesButton
    label={title}
    counter={count}
    unread={Boolean(count)}
    modifiers={useButtonLook()}
    onClick={onClick}
  />
);
