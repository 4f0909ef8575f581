/*
 * Shows a "sort by" button with a sign for the current direction. It looks up the option that
 * matches the current sorting, because the option decides whether the sign is letters or an arrow.
 * The click goes to the parent, which decides what opens.
 */
import { localize } from '@tovu/i18n';
import type { Ref } from 'react';
import { withColon } from '../../core/text/punctuation';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { DirectionSign } from './DirectionSign';
import type { Sorting, SortingOption } from './SortingOption';
import './Sorting.css';
import './texts';

interface SortingButtonProps {
  sortingsSettings: readonly SortingOption[];
  sorting: Sorting;
  onClick?: () => void;
  labelClasses?: string;
  buttonRef?: Ref<HTMLButtonElement>;
}

/** A button that shows the sort direction of a list, and opens the sort options. */
export function SortingButton({
  sortingsSettings,
  sorting,
  onClick,
  labelClasses,
  buttonRef,
}: SortingButtonProps) {
  // If no option has the key, the button is still rendered, only without a sign.
  const setting = sortingsSettings.find(({ sortingKey }) => sortingKey === sorting.key);
  return (
    <Button noPresetStyles buttonClasses="btn-state" buttonRef={buttonRef} onClick={onClick}>
      <Icon icon="icon-sorting" />
      <span className={labelClasses}>{withColon(localize('core.sortBy'))} </span>
      <span className="info" aria-hidden>
        {setting && <DirectionSign setting={setting} direction={sorting.direction} />}
      </span>
    </Button>
  );
}
