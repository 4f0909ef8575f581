/*
 * Shows badges as dots and as counters, and tags in a range of colors and sizes, each group in a
 * wrapping row.
 */
import { Badge } from './Badge';
import { Tag } from './Tag';

const row = { display: 'flex', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;

/**
 * Small badges appear without a counter, whereas medium and large ones would render nothing at 0.
 */
export const Dots = () => (
  <div style={row}>
    <span>
      Messages <Badge modifiers="m-small" />
    </span>
    <span>
      Documents <Badge modifiers="m-x-small m-blue" />
    </span>
  </div>
);

/**
 * The size decides whether a number is visible, so each of these needs 'm-medium' or 'm-large'
 * besides its counter.
 */
export const Counters = () => (
  <div style={row}>
    <span>
      Approvals <Badge counter={4} modifiers="m-medium" />
    </span>
    <span>
      Open timesheets <Badge counter={128} modifiers="m-large" />
    </span>
    <span>
      News <Badge counter={12} modifiers="m-large m-blue" />
    </span>
  </div>
);

/**
 * The predefined tags get no label from here, only modifiers.
 */
export const Tags = () => (
  <div style={row}>
    <Tag label="Draft" />
    <Tag label="Approved" modifiers="m-lime-dark" />
    <Tag label="Waiting" modifiers="m-lemon-dark" />
    <Tag label="Refused" modifiers="m-magenta-dark" />
    <Tag label="Planned" modifiers="m-ocean-dark" />
    <Tag label="Onboarding" modifiers="m-miscellaneous m-teal-dark" />
    <Tag label="Suggested" modifiers="m-miscellaneous m-violet-lighter" />
    <Tag modifiers="m-predefined" />
    <Tag modifiers="m-predefined m-open" />
    <Tag label="Part-time" modifiers="m-small" />
  </div>
);
