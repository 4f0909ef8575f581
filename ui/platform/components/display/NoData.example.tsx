/*
 * Shows what a list looks like when it is empty, and how long lists and long texts are cut until
 * the reader asks for more. The texts and names are fixed samples.
 */
import { NoData } from './NoData';
import { ShowMoreBox } from './ShowMoreBox';
import { ShowMoreGroup } from './ShowMoreGroup';

export const NothingToShow = () => (
  <div style={{ display: 'grid', gap: 16 }}>
    <NoData isRounded message="No time off is planned. Requests appear here once they are sent." />
    <NoData isRounded isWarning message="The schedule of this week isn’t published yet." />
    <NoData hasNoBorder message="No notes" />
  </div>
);

const DOCUMENTS = ['Contract', 'Travel policy', 'Pay statement, June', 'Pay statement, July'];

export const MoreOnRequest = () => (
  <ShowMoreGroup
    itemsToShow={DOCUMENTS}
    prepareGroups={(names) => {
      // Both groups share the same elements: the first two of the four names are shown initially,
      // and all four after expanding.
      const items = names.map((name) => <p key={name}>{name}</p>);
      return {
        initialGroup: items.slice(0, 2),
        numberOfInitialItems: 2,
        expandedGroup: items,
        numberOfExpandedItems: items.length,
      };
    }}
    isShowMoreAlignedWithText
  />
);

/**
 * The space at the end separates the copies when the text is repeated.
 */
const RULES =
  'Whoever works on a holiday gets the day back within three months. Hours after 20:00 count one and a half times. ';

export const LongText = () => (
  <div style={{ maxWidth: 420 }}>
    <ShowMoreBox isSmallContainer>
      <p>{RULES.repeat(5)}</p>
    </ShowMoreBox>
  </div>
);
