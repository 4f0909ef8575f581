/*
 * Arranges an employee's page in columns: a list of links and the visited people on the left, the
 * sections in the middle. The middle layout builds the list of links itself and hands it out
 * through `onExposeBoundComponents`; it is kept in state and rendered in the left column. What is
 * collapsed is held in one observable outside the components, so it outlasts a change of page. The
 * contact section uses the data that the page has loaded, while the other sections get just the
 * account id.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, type ReactNode, type RefObject, useState } from 'react';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import {
  AnchorLinksLayout,
  type AnchorLinksLayoutHandle,
} from '../../../../ui/platform/components/sections/AnchorLinksLayout';
import { WorkspaceLayout } from '../../../../ui/platform/components/workspace/WorkspaceLayout';
import { ObservableValue } from '../../../../ui/platform/core/collections/ObservableValue';
import {
  useEffectOnce,
  useObservableValue,
} from '../../../../ui/platform/core/react/hooks/commonHooks';
import { Router } from '../../../../ui/platform/core/router/Router';
import type { Person } from '../../data/people';
import { Arriving } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import type { Stored } from '../../parts/useStored';
import { VisitedPeople } from '../people/VisitedPeople';
import { ContactForm } from '../profile/ContactForm';
import { ContactList } from './ContactList';
import { DocumentsSection } from './DocumentsSection';
import { HoursSection } from './HoursSection';
import { JobSection } from './JobSection';
import { TimeOffSection } from './TimeOffSection';
import '../people/texts';
import './texts';
import '../../../../ui/platform/components/sections/texts';

const { Left, Main, Right } = WorkspaceLayout;
/**
 * The key of the list of links: it asks the layout for that component and then finds it among the
 * exposed pieces.
 */
const { JUMP_TO } = AnchorLinksLayout.BOUND_COMPONENTS_TYPE;

/** The page's collapsed sections and lists, by name. They stay collapsed on other employees' pages. */
const folded = new ObservableValue<readonly string[]>([]);

/**
 * Returns a test for "is expanded" and a function that changes it, both based on the names in
 * `folded`. The list is replaced and not modified, so observers get a new value.
 */
function useFolding() {
  const names = useObservableValue(folded);
  // The name is removed first and added back only when collapsing, so it can't appear twice. From
  // ['job'], collapsing 'hours' gives ['job', 'hours'], and expanding 'job' then gives ['hours'].
  const change = (name: string, isExpanded: boolean) => {
    const others = names.filter((other) => other !== name);
    folded.next(isExpanded ? others : [...others, name]);
  };
  // A name that isn't in the list counts as expanded, so everything starts open.
  return [(name: string) => !names.includes(name), change] as const;
}

/**
 * Each name is also the last part of a text key, `site.person.<name>`, and the name under which
 * the section is folded. A new one needs a title in the texts and an entry in `contents`.
 */
export type SectionName = 'contact' | 'job' | 'hours' | 'documents' | 'timeOff';

interface PersonWorkspaceProps {
  accountId: number;
  stored: Stored<Person>;
  sections: readonly SectionName[];
  /**
   * Created by the page and filled by the layout in the main column, so the page's header can
   * scroll to sections.
   */
  layout: RefObject<AnchorLinksLayoutHandle | null>;
  /** Whether all changes on the employee's page have just been saved. */
  isSaved: boolean;
  /** How many requests for time off were made on this page. */
  timeOffRequests: number;
  canEdit: boolean;
}

/**
 * The type of the callback's first argument, taken from the layout's own props so that it follows
 * them. `NonNullable` is needed because the callback is optional.
 */
type Pieces = Parameters<
  NonNullable<ComponentProps<typeof AnchorLinksLayout>['onExposeBoundComponents']>
>[0];

export function PersonWorkspace({
  accountId,
  stored,
  sections,
  layout,
  isSaved,
  timeOffRequests,
  canEdit,
}: PersonWorkspaceProps) {
  const [isExpanded, setIsExpanded] = useFolding();
  // Undefined until the layout has exposed its pieces, so the first render has no list of links.
  const [pieces, setPieces] = useState<Pieces>();
  const JumpTo = pieces?.[JUMP_TO];
  useJumpOnArrival(layout, sections);
  // Functions and not elements, so that content is created just for the names in `sections`; a
  // colleague's page never creates the hours section, for example.
  const contents: Record<SectionName, () => ReactNode> = {
    contact: () => (
      <Arriving stored={stored} skeleton={waiting}>
        {(person, save) =>
          canEdit ? <ContactForm person={person} onSave={save} /> : <ContactList person={person} />
        }
      </Arriving>
    ),
    job: () => <JobSection accountId={accountId} />,
    hours: () => <HoursSection accountId={accountId} />,
    documents: () => <DocumentsSection accountId={accountId} />,
    // A new key makes React discard the section and mount another, which loads the balances and
    // requests again.
    timeOff: () => <TimeOffSection key={timeOffRequests} accountId={accountId} />,
  };

  // The ids share one list with 'left' and the section names, so a new id must differ from all of
  // those.
  const fold = (id: string) => ({
    id,
    isExpanded: isExpanded(id),
    onToggle: (change: { isExpanded: boolean }) => setIsExpanded(id, change.isExpanded),
  });
  return (
    <WorkspaceLayout workspaceId="person">
      <Left
        isExpanded={isExpanded('left')}
        onToggle={() => setIsExpanded('left', !isExpanded('left'))}
      >
        {JumpTo && (
          <Left.SubSection
            {...fold('sections')}
            title={localize('core.anchorLinkLayout.jumpTo')}
            icon="icon-list-view"
          >
            <JumpTo />
          </Left.SubSection>
        )}
        <Left.SubSection
          {...fold('people')}
          title={localize('site.people.visited')}
          icon="icon-recently-visited"
        >
          <VisitedPeople />
        </Left.SubSection>
      </Left>
      <Main>
        <AnchorLinksLayout
          ref={layout}
          isAllowedOwnScroll={false}
          isAccordionView
          isMultiColumnLayout
          isResizable
          controlledExpandCollapse="desktop_mode_only"
          boundComponents={[JUMP_TO]}
          onExposeBoundComponents={setPieces}
        >
          <InlineMessages>
            {isSaved && (
              <InlineMessages.Success>{localize('site.person.saved')}</InlineMessages.Success>
            )}
          </InlineMessages>
          {sections.map((name) => (
            <AnchorLinksLayout.Section
              key={name}
              name={name}
              title={localize(`site.person.${name}`)}
              isExpanded={isExpanded(name)}
              onChangeIsExpanded={(isOpen) => setIsExpanded(name, isOpen)}
            >
              {contents[name]()}
            </AnchorLinksLayout.Section>
          ))}
        </AnchorLinksLayout>
      </Main>
      <Right />
    </WorkspaceLayout>
  );
}

/** Scrolls to the section that is named in the address, if there is one. */
function useJumpOnArrival(
  layout: RefObject<AnchorLinksLayoutHandle | null>,
  sections: readonly string[],
) {
  // The effect runs after the layout has mounted, when the handle can be set. With `section=hours`
  // the index is 2 for someone who can edit, but -1 for a colleague, whose list lacks that
  // section.
  useEffectOnce(() => {
    const index = sections.indexOf(Router.getParam('section') ?? '');
    layout.current?.scrollToItem(index, { isWaitUntilSpinnersHidden: true });
  });
}

/**
 * Has just the four fields that the contact form displays; the cast hides that the rest, such as
 * `account_id`, is absent.
 */
const nobody = { first_name: '', last_name: '', email: '', phone: '' } as Person;
const waiting = (
  <LoadingForm>
    <ContactForm person={nobody} />
  </LoadingForm>
);
