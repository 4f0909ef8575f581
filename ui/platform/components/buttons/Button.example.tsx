/*
 * Renders sample rows of the buttons, one independent scene per export. Only `Select` holds state;
 * the other scenes pass fixed props and no click handlers.
 */
import { useState } from 'react';
import { AIButton } from './AIButton';
import { Button } from './Button';
import { ButtonsGroup } from './ButtonsGroup';
import { BUTTON_SIZE, BUTTON_VARIANT } from './buttonConstants';
import { Row } from './exampleLayout';
import { IconButton } from './IconButton';
import { InlineButton } from './InlineButton';
import { NoPresetStylesButton } from './NoPresetStylesButton';
import { SelectButton } from './SelectButton';
import { StyledButton } from './StyledButton';

export const Variants = () => (
  <Row>
    <StyledButton label="Save" primary />
    <StyledButton label="Cancel" />
    <StyledButton label="Learn more" modifiers="m-tab" />
    <StyledButton label="Delete" variant={BUTTON_VARIANT.DESTRUCTIVE} />
    <StyledButton label="Remove access" variant={BUTTON_VARIANT.DESTRUCTIVE_SECONDARY} />
    <StyledButton label="Not now" disabled />
  </Row>
);

export const WithIcons = () => (
  <Row>
    <StyledButton label="Add employee" iconClasses="icon-plus" primary />
    <StyledButton label="Download" iconClasses="icon-download" />
    <StyledButton label="Send" iconClasses="icon-send" disabled />
  </Row>
);

/**
 * The busy state is passed as `aria-busy`, except for `InlineButton`, which takes it inside
 * `attr`.
 */
export const AtWork = () => (
  <Row>
    <StyledButton aria-busy label="Save" primary />
    <StyledButton aria-busy label="Clock in" iconClasses="icon-clock" />
    <StyledButton aria-busy label="Learn more" modifiers="m-tab" />
    <StyledButton aria-busy label="Delete" variant={BUTTON_VARIANT.DESTRUCTIVE} />
    <Button aria-busy label="Save" primary />
    <Button aria-busy label="Print" />
    <IconButton aria-busy iconName="icon-delete" ariaLabel="Delete" />
    <IconButton aria-busy iconName="icon-download">
      Download
    </IconButton>
    <AIButton aria-busy />
    <InlineButton attr={{ 'aria-busy': true }}>Send a reminder</InlineButton>
  </Row>
);

/**
 * The 180 px wrapper limits the last button, which fills it because of `isFullWidth`, so the long
 * label has to be cut.
 */
export const Sizes = () => (
  <Row>
    <StyledButton label="Default" />
    <StyledButton label="Large" size={BUTTON_SIZE.LARGE} primary />
    <div style={{ width: 180 }}>
      <StyledButton
        label="Approve all open timesheets of my team"
        isTruncateLongLabel
        isFullWidth
      />
    </div>
  </Row>
);

export const Group = () => (
  <ButtonsGroup>
    <StyledButton label="Approve" primary />
    <StyledButton label="Send back" />
    <StyledButton label="Forward to José" />
  </ButtonsGroup>
);

export function Select() {
  // One boolean drives both buttons, so exactly one is selected. `SelectButton` reports the state
  // it should get: a click on the unselected second one passes `true`, which is negated to
  // `false`, and the selection moves over.
  const [isSelected, setIsSelected] = useState(true);
  return (
    <Row>
      <SelectButton isSelected={isSelected} onClick={setIsSelected} />
      <SelectButton isSelected={!isSelected} onClick={(isOther) => setIsSelected(!isOther)} />
    </Row>
  );
}

/**
 * The `{' '}` parts keep spaces that JSX would drop at the line breaks.
 */
export const InText = () => (
  <p>
    Zoë’s timesheet misses two punches. <InlineButton>Add them</InlineButton> or{' '}
    <InlineButton>send a reminder</InlineButton>.{' '}
    <InlineButton isDisabled>Already asked</InlineButton>
  </p>
);

export const LikeText = () => <NoPresetStylesButton label="Send a reminder" />;

/**
 * These use `Button` directly, so they stay classic even where `StyledButton` takes the modern
 * look.
 */
export const ClassicLook = () => (
  <Row>
    <Button label="Save" primary />
    <Button label="Cancel" />
    <Button label="Print" iconClasses="icon-print" />
    <Button label="Not now" disabled />
  </Row>
);
