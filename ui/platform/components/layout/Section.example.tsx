/*
 * Shows how the layout components are put together, with fixed sample data and no calls to a
 * server. Whatever can be folded or ticked is controlled: the example holds the state, passes it
 * down and gets changes back through callbacks. Highlighting works the other way round, since the
 * page calls into the section through a ref. The remaining examples keep no state and differ in
 * the props they pass.
 */
import { useRef, useState } from 'react';
import { AddButton } from '../buttons/AddButton';
import { StyledButton } from '../buttons/StyledButton';
import { Tag } from '../display/Tag';
import { TextInput } from '../formControls/inputs/TextInput';
import { SimpleLink } from '../links/SimpleLink';
import { LayoutColumns } from './LayoutColumns';
import { NestedContainer } from './NestedContainer';
import { OverflowContainer } from './OverflowContainer';
import { Section, type SectionHandle } from './Section';
import { SimpleGroup } from './SimpleGroup';

/**
 * Shared by two of the sections below, so a change here shows in both the plain section and the
 * nested one.
 */
const Address = () => (
  <LayoutColumns isForm layout={2}>
    <TextInput label="Street" value="Ulica Długa 12" />
    <TextInput label="Town" value="Gdańsk" />
  </LayoutColumns>
);

/**
 * Section keeps neither value itself. Without these two states, a click on the expand button or
 * the checkbox would change nothing on screen.
 */
export function Sections() {
  const [isExpanded, setIsExpanded] = useState(true);
  const [isSelected, setIsSelected] = useState(true);
  return (
    <div>
      <Section title="Home address" isRequired>
        <Address />
      </Section>
      <Section
        title="Emergency contact"
        isExpandable
        isExpanded={isExpanded}
        onChangeIsExpanded={setIsExpanded}
      >
        <LayoutColumns isForm layout={2}>
          <TextInput label="Name" value="Noël Lefèvre" />
          <TextInput label="Phone" value="+48 58 555 01 20" />
        </LayoutColumns>
      </Section>
      <Section title="Send mail elsewhere" onToggle={setIsSelected} isSelected={isSelected}>
        <NestedContainer>
          <Address />
        </NestedContainer>
      </Section>
    </div>
  );
}

/**
 * The ref receives the section's handle rather than its DOM element. It is null until the section
 * is mounted, hence the optional call.
 */
export function Highlight() {
  const section = useRef<SectionHandle>(null);
  return (
    <>
      <StyledButton
        label="Show me the bank account"
        onClick={() => section.current?.setSectionToHighlight()}
      />
      <div style={{ padding: 'var(--space-24) 0' }}>
        <Section title="Bank account" wrapperRef={section}>
          <p>Your pay goes to the account that ends in 4102.</p>
        </Section>
      </div>
    </>
  );
}

export const RecentlyVisited = () => (
  <div>
    <Section title="Timesheets" isRecentlyVisited>
      <SimpleLink href="#timesheet">Week 27, Ioana Pătrașcu</SimpleLink>
    </Section>
    <Section title="Reports" isRecentlyVisited>
      <SimpleLink href="#report">Overtime by cost center</SimpleLink>
    </Section>
  </div>
);

export const Groups = () => (
  <div>
    <SimpleGroup title="Dependents" toolbar={<AddButton label="Add dependent" />}>
      <LayoutColumns layout={2}>
        <span>Zoë Pătrașcu, born in 2019</span>
        <span>Matei Pătrașcu, born in 2022</span>
      </LayoutColumns>
    </SimpleGroup>
    <SimpleGroup title="Documents" hasSeparator={false}>
      <p>Nothing to sign at the moment.</p>
    </SimpleGroup>
  </div>
);

const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/**
 * The row takes its full width from max-content, so the tags overflow the 420 px box instead of
 * shrinking or wrapping, and there is something to scroll to.
 */
export const Overflow = () => (
  <div style={{ maxWidth: 420 }}>
    <OverflowContainer>
      <div style={{ display: 'flex', gap: 8, width: 'max-content', padding: '4px 0' }}>
        {DAYS.map((day) => (
          <Tag key={day} label={`${day}, 07:00 to 15:30`} />
        ))}
      </div>
    </OverflowContainer>
  </div>
);
