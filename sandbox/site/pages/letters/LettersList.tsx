/*
 * Lists letters as an accordion and reports the opened one with `settleLetter`. The state is a
 * single id, so opening one letter collapses the one before.
 */
import { useEffect, useState } from 'react';
import { Accordion } from '../../../../ui/platform/components/display/Accordion';
import { TextEditor } from '../../../../ui/platform/components/textEditor/TextEditor';
import { Router } from '../../../../ui/platform/core/router/Router';
import { type Letter, settleLetter } from '../../data/letters';
import { describeLetter } from './describeLetter';
import './LettersCard.css';

/** Letters to all colleagues. At first, the letter whose id is in the page's URL is expanded. */
export function LettersList({ letters }: { letters: Letter[] }) {
  // The address is read for the first render only. `?id=7` opens letter 7, while a missing or
  // non-numeric id becomes 0 or NaN, and so undefined, which leaves the letters collapsed.
  const [openId, setOpenId] = useState(Number(Router.getParam('id')) || undefined);
  // Runs for a letter opened by the address as well as by a click, and again when a collapsed
  // letter is reopened. A failure is only logged, so reading goes on.
  useEffect(() => {
    if (openId) settleLetter(openId).catch(console.error);
  }, [openId]);
  return (
    <Accordion isLight isNoSidePadding>
      {letters.map((letter) => (
        <Accordion.Item
          key={letter.id}
          title={letter.title}
          height={0}
          isAddSeparators
          isExpanded={letter.id === openId}
          toolbar={<span className="site-letters__author">{describeLetter(letter)}</span>}
          contentClasses="site-letters__text"
          onToggle={(isOpen) => setOpenId(isOpen ? letter.id : undefined)}
        >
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
