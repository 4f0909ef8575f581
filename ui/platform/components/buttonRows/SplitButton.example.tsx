/*
 * Shows the split button in its various states and sizes. Both examples fill their buttons with
 * the same menu entries, so that only the props of the split button itself differ.
 */
import { Row } from '../buttons/exampleLayout';
import { StyledButton } from '../buttons/StyledButton';
import { SplitButton } from './SplitButton';

/**
 * The entries form an array, so each one needs its own key, the separator included.
 */
const menu = [
  <StyledButton key="lock" label="Approve and lock" iconClasses="icon-lock" />,
  <StyledButton key="note" label="Approve with a note" iconClasses="icon-note" />,
  <SplitButton.Separator key="line" />,
  <StyledButton key="refuse" label="Send back to Łukasz" iconClasses="icon-revert" />,
  <StyledButton key="team" label="Approve whole team" disabled />,
];

export const Looks = () => (
  <Row>
    <SplitButton label="Approve" isPrimary>
      {menu}
    </SplitButton>
    <SplitButton label="Approve">{menu}</SplitButton>
    <SplitButton label="Download" iconClasses="icon-download">
      {menu}
    </SplitButton>
    <SplitButton label="Approve" isPrimary isDisabled>
      {menu}
    </SplitButton>
    <SplitButton label="Approve" isPrimary aria-busy>
      {menu}
    </SplitButton>
    <SplitButton label="Approve" aria-busy>
      {menu}
    </SplitButton>
  </Row>
);

/**
 * The 200px box limits the width, which gives isTruncateLongLabel a long label to shorten.
 */
export const Sizes = () => (
  <Row>
    <SplitButton label="Approve" size="LARGE" isPrimary>
      {menu}
    </SplitButton>
    <div style={{ width: 200 }}>
      <SplitButton label="Approve all open timesheets of my team" isTruncateLongLabel>
        {menu}
      </SplitButton>
    </div>
  </Row>
);
