/*
 * Shows the list item in two arrangements: a list of people with check boxes, actions and details,
 * and a list of up to two columns with bordered items and no dividers. Person keeps the state of
 * its own check box and accordion, so rows change independently of each other.
 */
import { useState } from 'react';
import { FatItem } from './FatItem';
import { FatList } from './FatList';

/**
 * The last name serves as the React key in both lists, so it has to be unique.
 */
const PEOPLE = [
  { firstName: 'Amélie', lastName: 'Novák', job: 'Shift lead', place: 'Warehouse 4' },
  { firstName: 'Bram', lastName: 'Ødegård', job: 'Forklift driver', place: 'Warehouse 4' },
  { firstName: 'Ioana', lastName: 'Pătrașcu', job: 'Picker', place: 'Returns & repairs' },
];

function Person({ person }: { person: (typeof PEOPLE)[number] }) {
  const [isChecked, setChecked] = useState(false);
  // The accordion doesn't expand by itself: onToggle sets this state, which comes back as
  // isExpanded.
  const [isExpanded, setExpanded] = useState(false);
  // Goes into the title and into the labels of the buttons, which would otherwise sound the same
  // in each row.
  const name = `${person.firstName} ${person.lastName}`;
  return (
    <FatItem modifiers="m-top-alignment">
      <FatItem.CheckBox name="person" checked={isChecked} onChange={setChecked} />
      <FatItem.Avatar firstName={person.firstName} lastName={person.lastName} />
      <FatItem.Content>
        <FatItem.Title title={name} href="#people" />
        <FatItem.Body>
          <FatItem.Body.Metadata
            metadata={[{ text: person.job }, { text: person.place, icon: 'icon-location' }]}
          />
        </FatItem.Body>
        <FatItem.Actions
          actions={[
            {
              iconName: 'icon-email',
              ariaLabel: `Write to ${name}`,
              modifiers: 'm-visible-on-select',
            },
            { iconName: 'icon-more-actions', ariaLabel: `Actions for ${name}` },
          ]}
        />
        <FatItem.Accordion
          itemTitle={name}
          isExpanded={isExpanded}
          onToggle={setExpanded}
          content={() => <p style={{ padding: 12 }}>Since March 2024, 38:30 hours a week.</p>}
        />
      </FatItem.Content>
    </FatItem>
  );
}

export const People = () => (
  <FatList>
    {PEOPLE.map((person) => (
      <Person key={person.lastName} person={person} />
    ))}
  </FatList>
);

/**
 * The columns and the gap are modifiers of the list, while padding and border are set on each
 * item.
 */
export const TwoColumns = () => (
  <FatList modifiers="m-max-2-columns m-gap" hasDividers={false}>
    {PEOPLE.map(({ lastName, job, place }) => (
      <FatItem key={lastName} modifiers="m-padding m-border">
        <FatItem.Icon icon="icon-reports" />
        <FatItem.Content>
          <FatItem.Title title={job} />
          <FatItem.Body>
            <FatItem.Body.NameValuePairs pairs={[{ type: 'text', label: 'Place', value: place }]} />
          </FatItem.Body>
          <FatItem.Tag label="Open" />
        </FatItem.Content>
      </FatItem>
    ))}
  </FatList>
);
