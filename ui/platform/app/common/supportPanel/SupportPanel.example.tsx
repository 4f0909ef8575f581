/*
 * Shows the support panel's view in several states, with invented data in place of what
 * `SupportPanelService` would hold. Each button opens a `Panel` in the global panel, and its props
 * replace the defaults for that state.
 */
import { useRef } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { GlobalPanelService } from '../../../components/globalPanel/GlobalPanelService';
import { EmptyNotice } from '../../../components/messages/EmptyNotice';
import { CollapsiblePanelButtonView } from './collapsedPanel/CollapsiblePanelButtonView';
import { OptInView } from './optIn/OptInView';
import { PanelFailure } from './PanelFailure';
import { SupportPanelTitle } from './SupportPanel';
import { SupportPanelView } from './SupportPanelView';

type ViewProps = Partial<Parameters<typeof SupportPanelView>[0]>;

const ROLES = [
  { id: 'A', name: 'Planner', description: 'You plan who works when, and look after time off.' },
  { id: 'B', name: 'Approver', description: 'You look through hours and confirm them.' },
];

/**
 * `as const` keeps each id as a literal type. As plain strings, the ids wouldn't fit a view that
 * expects certain tab names.
 */
const TABS = [
  {
    id: 'MULTIPLE_EVENT_LIST',
    label: 'My roles',
    element: <OptInView isLoading={false} roles={ROLES} onConfirm={() => {}} onCancel={() => {}} />,
  },
  { id: 'CHAT', label: 'Support chat', element: <p>Somebody answers here.</p> },
  { id: 'LINKS', label: 'Helpful links', element: <PanelFailure onRetry={() => {}} /> },
] as const;

/**
 * The given props are spread last, so a state names just what differs from the defaults. An empty
 * object gives the choice of roles.
 */
function Panel(props: ViewProps) {
  const tabsContentRef = useRef<HTMLDivElement>(null);
  return (
    <SupportPanelView
      ariaTitle="Help"
      title={<SupportPanelTitle />}
      activeTab="MULTIPLE_EVENT_LIST"
      tabs={TABS}
      messages={[]}
      tabsContentRef={tabsContentRef}
      onClose={() => GlobalPanelService.close()}
      {...props}
    />
  );
}

/**
 * The panel is created on the click, so each opening starts with a new element. The label serves
 * as the button's text and as the panel's id.
 */
const show = (label: string, props: ViewProps) => (
  <StyledButton
    label={label}
    onClick={() => GlobalPanelService.open(<Panel {...props} />, label)}
  />
);

/**
 * "Nothing came" needs no data of its own: it opens the LINKS tab, whose element is the failure
 * notice. "No help for the page" empties the tabs and passes a notice to show instead.
 */
export const States = () => (
  <Row>
    {show('A choice of roles', {})}
    {show('A role was taken', {
      activeTab: 'CHAT',
      messages: [{ type: 'persistentSuccess', message: 'Your role is now Planner.' }],
    })}
    {show('Nothing came', { activeTab: 'LINKS' })}
    {show('Loading', { isLoading: true })}
    {show('No help for the page', {
      tabs: [],
      notice: (
        <EmptyNotice illustration="chat-bubble">
          There is no help for this page yet. Other pages may have some.
        </EmptyNotice>
      ),
    })}
  </Row>
);

export const BroughtBack = () => <CollapsiblePanelButtonView />;
