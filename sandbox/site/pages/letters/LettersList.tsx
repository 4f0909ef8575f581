import { useState } from 'react';
import { Accordion } from '../../../../ui/platform/components/display/Accordion';
import { TextEditor } from '../../../../ui/platform/components/textEditor/TextEditor';
import type { Letter } from '../../data/letters';
import { describeLetter } from './describeLetter';
import './LettersCard.css';

export function LettersList({ letters }: { letters: Letter[] }) {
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
