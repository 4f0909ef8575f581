/*
 * Exports three components that render the help topic list, single content blocks and a topic page
 * without content, each in a box as wide as the support panel. The topics come from toTopic, which
 * derives each content address from the type and id. Topics also writes to the config that
 * SupportPanelService shares with the rest of the page, whereas the other two pass all their data
 * as props.
 */
import { useRef, useState } from 'react';
import type { SupportTopic } from '../../../../services/supportPanel/supportPanelRecords';
import { SupportPanelService } from '../SupportPanelService';
import { EventContentView } from './EventContentView';
import { EventPageView } from './EventPageView';
import { MultipleEventList } from './MultipleEventList';

/**
 * The type picks the path: '501' with SECTIONS gives /ui/personal-experience/contents/501, and any
 * other type leads to checklists. Since more is spread last, it can replace the trigger or the
 * content as well.
 */
const toTopic = (id: string, type: string, more: Partial<SupportTopic> = {}): SupportTopic => ({
  id,
  triggerId: 'example',
  content: {
    type,
    url: `/ui/personal-experience/${type === 'SECTIONS' ? 'contents' : 'checklists'}/${id}`,
  },
  ...more,
});

const TOPICS = [
  toTopic('501', 'SECTIONS', {
    title: 'What is new in March',
    icon: 'announcement',
    isShowCheckbox: true,
  }),
  toTopic('checklist-1', 'CONTENT_CHECKLIST', {
    title: 'Ioana Pătrașcu’s first weeks',
    icon: 'select-all',
  }),
  toTopic('503', 'SECTIONS', {
    title: 'How hours become pay, and who has to confirm what until payday',
    isViewed: true,
  }),
  toTopic('gone', 'SECTIONS', { title: 'A topic that can’t be loaded', icon: 'request' }),
];

/** The width of the support panel's content. */
const width = { maxWidth: 372 };

/** Help topics about a page, whose content comes from the service. The third one is read already. */
export function Topics() {
  // The initializer of the state runs before the list renders, so the config already holds the
  // topics by then. Later renders don't publish them again.
  const [events] = useState(() => {
    SupportPanelService.config.next({ events: TOPICS, roles: [] });
    return TOPICS;
  });
  // React sets this ref only when the div is mounted, so it is still null while the list first
  // renders.
  const content = useRef<HTMLDivElement>(null);
  return (
    <div ref={content} style={width}>
      <MultipleEventList events={events} tabsContentRef={content} isHidden={false} />
    </div>
  );
}

/**
 * The blocks differ in which of icon and title they have, to show that both are optional.
 * Descriptions are HTML.
 */
export const Content = () => (
  <div style={width}>
    <EventContentView
      content={[
        {
          id: 1,
          type: 'SECTION',
          icon: 'request',
          title: 'Hours that are still open',
          description: '<p>What is missing until the end of the week, <b>day by day</b>.</p>',
        },
        { id: 2, type: 'CALLOUT', icon: 'idea', description: '<p>A <a href="#home">link</a>.</p>' },
        { id: 3, type: 'CALLOUT', description: '<p>Without an icon.</p>' },
        { id: 4, type: 'SECTION', description: '<p>Without a title.</p>' },
      ]}
    />
  </div>
);

/**
 * The topic has an address but no loaded content, and loading counts as finished.
 */
export const NothingToRead = () => (
  <div style={width}>
    <EventPageView
      event={toTopic('0', 'SECTIONS', { title: 'Soon' })}
      isDataLoading={false}
      isBackButtonEnabled={false}
      onRetry={() => {}}
    />
  </div>
);
