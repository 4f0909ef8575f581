/*
 * Shows the letters to employees, as a card for the start page and, through `Letters`, without the
 * card for a page of its own. The letters and the code of their list load separately, and both
 * waits show the same three-line skeleton, so the placeholder looks the same throughout. Without
 * letters, a notice takes the place of the list.
 */
import { localize } from '@tovu/i18n';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { onDemand } from '../../../../ui/platform/core/react/onDemand';
import { loadLetters } from '../../data/letters';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import './LettersCard.css';
import './texts';

/** Loaded separately, so that the page doesn't wait for the code that renders letters. */
const LettersList = onDemand(
  async () => (await import('./LettersList')).LettersList,
  () => <Skeleton lines={3} />,
);

export const LettersCard = () => (
  <div className="site-letters-card">
    <Card title={localize('site.letters.title')}>
      <Letters />
    </Card>
  </div>
);

/** Letters to all employees, the latest first. */
export const Letters = () => (
  <div className="site-letters">
    <Loaded load={loadLetters} skeleton={<Skeleton lines={3} />}>
      {({ letters }) =>
        letters.length ? (
          <LettersList letters={letters} />
        ) : (
          <NoData message={localize('site.letters.nothing')} hasNoBorder />
        )
      }
    </Loaded>
  </div>
);
