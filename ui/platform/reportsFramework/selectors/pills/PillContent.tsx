import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { PillProps } from '../SelectorProps';
import type { PillQuestion, PillRow, PillWords } from '../SelectorRow';
import { joinPillWords, PillButton, PillCloseButton } from './PillParts';
import '../texts';

export interface PillContentProps extends PillProps {
  row: PillRow;
}

/** The content of a pill above a report: the text of an active filter, and the buttons beside it. */
export function PillContent({
  row,
  selectorName: name,
  label = '',
  options,
  parameters,
  isDisabled,
  onChange,
  onShowFiltersPanel,
}: PillContentProps) {
  const source = { name, label, options: options ?? {}, parameters: parameters ?? {} };
  const answer = useAnswer(row.getQuestion?.(source));
  const words = toList(answer ?? row.getWords(source));
  if (!words.length) return null;

  const toggle = row.getToggle?.(source);
  const reset = toggle ? undefined : row.getReset?.(source);
  return (
    <>
      {words.map((button, index) => (
        <PillButton key={index} {...button} isDisabled={isDisabled} onClick={onShowFiltersPanel} />
      ))}
      {toggle && (
        <Toggle2
          size="small"
          title={words.map(joinPillWords).join(', ')}
          checked={toggle.isOn}
          disabled={isDisabled}
          onChange={(isOn) => onChange(toggle.turn(isOn))}
        />
      )}
      {reset && (
        <PillCloseButton
          ariaLabel={[localize('reports.removeFilter'), ...words.map(joinPillWords)].join(' ')}
          isDisabled={isDisabled}
          trackingId={row.resetTrackingId?.(source)}
          onClick={() => onChange(reset)}
        />
      )}
    </>
  );
}

function toList(words: PillWords | readonly PillWords[] | undefined): readonly PillWords[] {
  if (!words) return [];
  return Array.isArray(words) ? words : [words as PillWords];
}

/** Cached texts of the pills above a report, which may mount again each time the report runs. */
const answers = new Map<string, PillWords>();

/**
 * The text of a pill above a report, if only the service knows it, such as the dates of an expression. While
 * it loads, the cached text of the same request is shown, or else the previous text.
 */
function useAnswer(question: PillQuestion | undefined) {
  const key = question?.key;
  const [shown, setShown] = useState<PillWords>();
  const ask = useEvent(() => question?.ask());

  useEffect(() => {
    if (key === undefined) {
      setShown(undefined);
      return undefined;
    }
    let isOpen = true;
    ask()?.then(
      (words) => {
        if (words) answers.set(key, words);
        else answers.delete(key);
        if (isOpen) setShown(words);
      },
      (error) => {
        console.error(error);
        if (isOpen) setShown(undefined);
      },
    );
    return () => {
      isOpen = false;
    };
  }, [key, ask]);

  return key === undefined ? undefined : (answers.get(key) ?? shown);
}
