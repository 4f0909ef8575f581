import { localize } from '@tovu/i18n';
import { Toggle2 } from '../../../components/selection/Toggle2';
import type { PillProps } from '../SelectorProps';
import type { PillRow, PillWords } from '../SelectorRow';
import { joinPillWords, PillButton, PillCloseButton } from './PillParts';
import { useAnswer } from './useAnswer';
import '../texts';

export interface PillContentProps extends PillProps {
  row: PillRow;
}

/** What a row says, with the buttons beside it. */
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
