/*
 * Two working examples of card groups, one for each mode. The state is held here: the group
 * reports the next value, the handler stores it, and the new render checks the right cards.
 * Without that round trip the cards would stay as they are.
 */
import { useState } from 'react';
import { SelectableCard } from './SelectableCard';
import { SelectableCardGroup } from './SelectableCardGroup';

/**
 * Covers both shapes that a group can report, so `setValue` takes the handler's argument in either
 * mode.
 */
type Value = string | Readonly<Record<string, boolean>>;
const { SINGLE, MULTI } = SelectableCard.MODES;

/**
 * Each card repeats the mode, since a card without one counts as one for several answers and would
 * be left out. The disabled card shows that a single option can be closed while the group is open.
 */
export function OneAnswer() {
  const [value, setValue] = useState<Value>('team');
  return (
    <SelectableCardGroup
      mode={SINGLE}
      label="Who sees the report"
      isRequired
      value={value}
      onChange={(_event, next) => setValue(next)}
    >
      <SelectableCard
        mode={SINGLE}
        name="me"
        label="Only me"
        iconName="icon-username"
        supportingText="Nobody else finds it."
      />
      <SelectableCard
        mode={SINGLE}
        name="team"
        label="My team"
        iconName="icon-team"
        supportingText="Everyone in Warehouse 4, also who joins later."
      />
      <SelectableCard
        mode={SINGLE}
        name="all"
        label="The whole company"
        iconName="icon-briefcase"
      />
      <SelectableCard
        mode={SINGLE}
        name="world"
        label="Anyone with the link"
        iconName="icon-share"
        supportingText="Your company has turned this off."
        isDisabled
      />
      <SelectableCard mode={SINGLE} name="later" label="Ask me later" iconName="icon-schedule" />
    </SelectableCardGroup>
  );
}

/**
 * The cards can do without a mode here. The error is fixed and stays whatever is ticked, and
 * "Night" is read-only by itself.
 */
export function SeveralAnswers() {
  const [value, setValue] = useState<Value>({ early: true });
  return (
    <SelectableCardGroup
      mode={MULTI}
      label="Shifts that you like"
      isLeadingVisualCards
      errors={['Choose two shifts at least.']}
      value={value}
      onChange={(_event, next) => setValue(next)}
    >
      <SelectableCard name="early" label="Early" iconName="icon-schedule" />
      <SelectableCard name="late" label="Late" iconName="icon-schedule" />
      <SelectableCard name="night" label="Night" iconName="icon-schedule" isReadOnly />
    </SelectableCardGroup>
  );
}
