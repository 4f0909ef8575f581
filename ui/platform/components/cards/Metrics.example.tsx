/*
 * Examples of the small components for numbers and facts, each export being one scene. The scenes
 * hold fixed data and no state, and between them they show the variants that props switch on:
 * label position, units, tooltips, buttons and capped counts.
 */
import { AttachmentsButton } from '../display/AttachmentsButton';
import { MetaData } from '../display/MetaData';
import { MetaDataList } from './MetaDataList';
import { MetricLabel } from './MetricLabel';
import { MetricLabelButton } from './MetricLabelButton';

/**
 * Shared by the scenes with several elements side by side. `as const` keeps values such as 'wrap'
 * as literal types, which the `style` prop requires.
 */
const row = { display: 'flex', flexWrap: 'wrap', gap: 32, alignItems: 'end' } as const;

/**
 * The third metric has its label below the number, a position in which a unit wouldn't be shown.
 * The second needs `isIconVisible` for its `icon` texts to appear.
 */
export const Metrics = () => (
  <div style={row}>
    <MetricLabel value="38:30" label="This week" unit="hours" modifiers="m-large-value" />
    <MetricLabel
      value="1,204.50"
      label={{ value: 'Overtime', isIconVisible: true }}
      icon={{ iconTooltipTitle: 'Overtime', iconTooltipText: 'Paid at one and a half times.' }}
      unit={{ value: 'USD', position: 'right' }}
      modifiers="m-medium-value"
    />
    <MetricLabel value={17} label={{ value: 'Days left', position: 'bottom' }} />
    <MetricLabel value={3} label="Absences" modifiers="m-extra-small-value m-text-align-right" />
  </div>
);

export const Attachments = () => (
  <div style={row}>
    <AttachmentsButton counter={4} />
    <AttachmentsButton />
    <AttachmentsButton counter={2} disabled />
  </div>
);

export const Facts = () => (
  <MetaData
    metadata={[
      { text: 'Warehouse 4', icon: 'icon-location' },
      { text: 'Approved', icon: 'icon-success', colorToken: 'qnt_sys_color_success' },
      { text: 'Since March 1, 2024' },
    ]}
  />
);

/**
 * One fact for each form: a value as a button, a fact with a tooltip, and plain text. Separators
 * follow the first two, and the second of these has the extra space class because its item has a
 * tooltip.
 */
export const NamedFacts = () => (
  <MetaDataList
    metadata={[
      { key: 'Manager', value: 'Zoë Ibáñez', onClick() {} },
      { key: 'Shift', value: 'Early', tooltipText: '06:00 to 14:30' },
      { key: 'Badge', value: '4711' },
    ]}
  />
);

/**
 * With the default of two digits the limit is 100, so 7 stays "7" and 1204 becomes "99+". Both
 * numbers get the same width of 3ch.
 */
export const CappedCounts = () => (
  <div style={row}>
    <MetricLabelButton value={7} label="requests" />
    <MetricLabelButton value={1204} label="messages" />
  </div>
);
