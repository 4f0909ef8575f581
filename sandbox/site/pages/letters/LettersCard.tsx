import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Accordion } from '../../../../ui/platform/components/display/Accordion';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { TextEditor } from '../../../../ui/platform/components/textEditor/TextEditor';
import { type Letter, loadLetters } from '../../data/letters';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { describeLetter } from './describeLetter';
import './LettersCard.css';
import './texts';

/** What is written to everybody, the newest open. */
export const LettersCard = () => (
  <div className="site-letters">
    <Card title={localize('site.letters.title')}>
      <Loaded load={loadLetters} skeleton={<Skeleton lines={6} />}>
        {({ letters }) =>
          letters.length ? (
            <Letters letters={letters} />
          ) : (
            <NoData message={localize('site.letters.nothing')} hasNoBorder />
          )
        }
      </Loaded>
    </Card>
  </div>
);

function Letters({ letters }: { letters: Letter[] }) {
  const [openId, setOpenId] = useState(letters[0]?.id);
  return (
    <Accordion isLight isNoSidePadding>
      {letters.map((letter) => (
        <Accordion.Item
          key={letter.id}
          title={letter.title}
          height={0}
          isAddSeparators
          isExpanded={letter.id === openId}
          onToggle={(isOpen) => setOpenId(isOpen ? letter.id : undefined)}
        >
          <p className="site-letters__author">{describeLetter(letter)}</p>
          <TextEditor
            isReadonly
            isShowBorder={false}
            ariaLabel={letter.title}
            value={letter.text}
          />
        </Accordion.Item>
      ))}
    </Accordion>
  );
}
