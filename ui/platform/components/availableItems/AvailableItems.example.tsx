/*
 * Shows the two-list picker with sample reports, once editable and once in view mode with a
 * message. Both examples share the same lists and labels.
 */
import { InlineMessages } from '../messages/InlineMessages';
import { AvailableCurrentMultiSelectComponent } from './AvailableCurrentMultiSelectComponent';
import type { AvailableCurrentItem } from './availableItems';

const TOPICS = ['Hours', 'Overtime', 'Absences', 'Headcount', 'Pay', 'Training', 'Turnover'];
const PLACES = ['Harbor', 'Main office', 'Workshop', 'Depot'];
/**
 * Seven topics in four places give ids 0 to 27. Ids 4, 13 and 22 are new; 3, 13 and 23 are
 * inactive.
 */
const REPORTS = TOPICS.flatMap((topic) => PLACES.map((place) => `${topic}, ${place}`)).map(
  (name, id): AvailableCurrentItem => ({ id, name, new: id % 9 === 4, inactive: id % 10 === 3 }),
);

/**
 * Id 3 is inactive and current, so removing it asks for confirmation. The picker leaves out 13 and
 * 23.
 */
const lists = { availableItems: REPORTS.slice(6), currentItems: REPORTS.slice(0, 6) };
const labels = { availableColumnLabel: 'Reports', currentColumnLabel: 'Sent every Monday' };

export const ReportsToSend = () => <AvailableCurrentMultiSelectComponent {...lists} {...labels} />;

export const OnlyToRead = () => (
  <AvailableCurrentMultiSelectComponent
    {...lists}
    {...labels}
    isViewMode
    messages={<InlineMessages.Info>Only the owner of the list can change it.</InlineMessages.Info>}
  />
);
