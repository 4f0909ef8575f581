/*
 * Shows a series of cards in a carousel and in a grid. Each example passes a number to one shared
 * function, which builds the cards, so the examples differ only in their container and in how many
 * cards it gets.
 */
import { Card2 } from './Card2';
import { Card2Carousel } from './Card2Carousel';
import { Card2Grid } from './Card2Grid';

const { Header, Body, Footer } = Card2;
const trackingIds = { backToFirstBtn: 'first', prevBtn: 'previous', nextBtn: 'next' };

/**
 * Takes the first `count` names, so 2 gives Health and Dental, and more than 7 still gives 7
 * cards.
 */
const renderCards = (count: number) =>
  ['Health', 'Dental', 'Vision', 'Pension', 'Life', 'Travel', 'Bicycle']
    .slice(0, count)
    .map((name) => (
      <Card2 key={name}>
        <Header title={name} secondaryTitle="From January 1, 2027" />
        <Body>You and your family are covered.</Body>
        <Footer>
          <Footer.SelectionAction />
        </Footer>
      </Card2>
    ));

export const Carousel = () => (
  <Card2Carousel trackingIds={trackingIds} totalItemsName="plans">
    {renderCards(7)}
  </Card2Carousel>
);

export const OfFixedWidth = () => (
  <div style={{ overflow: 'hidden' }}>
    <Card2Carousel trackingIds={trackingIds} isFixedCardWidthWithOffset>
      {renderCards(7)}
    </Card2Carousel>
  </div>
);

export const AllThatThereAre = () => (
  <Card2Carousel trackingIds={trackingIds}>{renderCards(2)}</Card2Carousel>
);

export const Grid = () => <Card2Grid>{renderCards(5)}</Card2Grid>;
