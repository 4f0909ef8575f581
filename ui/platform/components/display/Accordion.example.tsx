/*
 * Shows the accordion in three setups, each with its own list of open sections. A hook keeps the
 * titles of the open sections and hands out, for a given title, the two props that control an
 * item: whether it is expanded, and what to do when its header asks for a change. A click updates
 * the list, the example renders again, and the item follows.
 */
import { useState } from 'react';
import { IconButton } from '../buttons/IconButton';
import { Accordion } from './Accordion';
import { Tag } from './Tag';

const SECTIONS = [
  { title: 'Time', icon: 'icon-recently-visited', text: 'Timesheets, schedules and time off' },
  { title: 'Pay', icon: 'icon-pay', text: 'Pay statements, bank accounts and tax forms' },
  { title: 'Team', icon: 'icon-team', text: 'People who report to Ioana Pătrașcu' },
];

const useSections = () => {
  const [open, setOpen] = useState(['Time']);
  // The title is the key of a section, so items that ask for the same title open and close
  // together.
  return (title: string) => ({
    isExpanded: open.includes(title),
    // Several sections can be open at once: with Time open, expanding Pay gives ['Time', 'Pay'],
    // and collapsing Time then leaves ['Pay'].
    onToggle: (isExpanded: boolean) =>
      setOpen(isExpanded ? [...open, title] : open.filter((other) => other !== title)),
  });
};

/**
 * Benefits gets no `isExpanded` and thus stays collapsed.
 */
export const Sections = () => {
  const section = useSections();
  return (
    <div style={{ maxWidth: 480 }}>
      <Accordion>
        {SECTIONS.map(({ title, text }) => (
          <Accordion.Item key={title} title={title} height={0} isAddSeparators {...section(title)}>
            {text}
          </Accordion.Item>
        ))}
        <Accordion.Item title="Benefits" isAddSeparators isDisabled onToggle={() => {}} />
      </Accordion>
    </div>
  );
};

export const LightWithIcons = () => {
  const section = useSections();
  return (
    <div style={{ maxWidth: 480 }}>
      <Accordion isLight isNoSidePadding>
        {SECTIONS.map(({ title, icon, text }) => (
          <Accordion.Item
            key={title}
            title={title}
            titleIcon={{ name: icon }}
            height={0}
            {...section(title)}
          >
            {text}
          </Accordion.Item>
        ))}
      </Accordion>
    </div>
  );
};

/**
 * The state goes by 'Time', not by the visible title, so this item starts expanded.
 */
export const WithTools = () => {
  const section = useSections();
  return (
    <div style={{ maxWidth: 480 }}>
      <Accordion>
        <Accordion.Item
          title="Week of July 6"
          height={0}
          isWidget
          toolbar={
            <>
              <Tag label="Waiting" modifiers="m-small m-lemon-dark" />
              <IconButton iconName="icon-print" ariaLabel="Print" modifiers="m-compact" />
            </>
          }
          {...section('Time')}
        >
          38:30 hours, 2 of them at the Århus warehouse
        </Accordion.Item>
      </Accordion>
    </div>
  );
};
