import { localize } from '@tovu/i18n';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { onDemand } from '../../../../ui/platform/core/react/onDemand';
import { loadLetters } from '../../data/letters';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import './LettersCard.css';
import './texts';

/** The page is there before what letters are read with. */
const LettersList = onDemand(
  async () => (await import('./LettersList')).LettersList,
  () => <Skeleton lines={3} />,
);

/** What is written to everybody, the newest first. */
export const LettersCard = () => (
  <div className="site-letters">
    <Card title={localize('site.letters.title')}>
      <Loaded load={loadLetters} skeleton={<Skeleton lines={3} />}>
        {({ letters }) =>
          letters.length ? (
            <LettersList letters={letters} />
          ) : (
            <NoData message={localize('site.letters.nothing')} hasNoBorder />
          )
        }
      </Loaded>
    </Card>
  </div>
);
