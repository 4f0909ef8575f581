/*
 * Renders three stories of `QuickActions` that differ in how many actions stay buttons. The
 * actions go into the `Buttons` slot, and the component splits them between the list and the menu.
 */
import { Button } from '../buttons/Button';
import { StyledButton } from '../buttons/StyledButton';
import { QuickActions } from './QuickActions';

const NAMES = [
  'Request time off',
  'Swap a shift',
  'Add a note',
  'Print the timesheet',
  'Report an absence',
  'Ask HR',
  'Change the address',
  'Invite a colleague',
];
const column = { maxWidth: 280 };

/**
 * No limit is given, so the default of 6 applies: the last two of the eight names are in the menu.
 */
export const WithMenu = () => (
  <div style={column}>
    <QuickActions>
      <QuickActions.Buttons>
        {NAMES.map((name) => (
          <StyledButton key={name} label={name} />
        ))}
      </QuickActions.Buttons>
    </QuickActions>
  </div>
);

export const WithOwnSection = () => (
  <div style={column}>
    <QuickActions maximumVisible={2}>
      <QuickActions.CustomSection>
        <p>Your timesheet is due on Friday.</p>
      </QuickActions.CustomSection>
      <QuickActions.Buttons>
        {NAMES.slice(0, 4).map((name) => (
          <Button key={name} label={name} />
        ))}
      </QuickActions.Buttons>
    </QuickActions>
  </div>
);

/**
 * Zero is a real limit, not a missing one: no button is drawn, and both actions are in the menu.
 */
export const MenuOnly = () => (
  <QuickActions maximumVisible={0}>
    <QuickActions.Buttons>
      <Button label="Ask HR" />
      <Button label="Add a note" iconClasses="icon-note" />
    </QuickActions.Buttons>
  </QuickActions>
);
