import { NoData } from './NoData';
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
