/*
 * Turns `SelectableCard` children into the options of one form field. The parent owns the value:
 * the group reads from it which cards are checked, and on a press reports a whole new value
 * through `onChange` without storing anything. Children pass through `isCard`, and `render` then
 * clones each remaining card with props merged from group and card. A card's `name` is its
 * identity in the value, while the input inside gets the group's name.
 */
import {
  type ChangeEvent,
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useId,
} from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { hasNewMessageLook } from '../../core/user/companyLook';
import { InlineMessages } from '../messages/InlineMessages';
import {
  SelectableCard,
  type SelectableCardMode,
  type SelectableCardProps,
} from './SelectableCard';
import './SelectableCardGroup.css';

/** The name of the selected card, or for each card's name whether the card is selected. */
type CardGroupValue = string | Readonly<Record<string, boolean>>;

/**
 * The shape of `value` has to match `mode`: a card's name for a single answer, a record for
 * several.
 */
interface SelectableCardGroupProps {
  /** Whether the user can select several cards or one. Cards whose own `mode` differs aren't shown. */
  mode?: SelectableCardMode;
  /**
   * The name of all inputs in the group. If it's missing, a generated id is used, so that radio
   * buttons of different groups don't affect one another.
   */
  name?: string;
  label?: ReactNode;
  value?: CardGroupValue | null;
  onChange?: (event: ChangeEvent<HTMLInputElement>, value: CardGroupValue) => void;
  /** Whether cards are low, and begin with their picture. */
  isLeadingVisualCards?: boolean;
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  /**
   * Each text is also a React key, so texts should differ. Null and an empty list both mean no
   * errors.
   */
  errors?: readonly string[] | null;
  children?: ReactNode;
}

const { MULTI, SINGLE } = SelectableCard.MODES;

/** A form field whose options are cards. */
export function SelectableCardGroup({
  mode = MULTI,
  name,
  label,
  value,
  onChange,
  isLeadingVisualCards,
  isRequired = false,
  isDisabled = false,
  isReadOnly = false,
  errors,
  children,
}: SelectableCardGroupProps) {
  const ownId = useId();
  // Compares the element's type itself, so a component that wraps a card isn't recognised, nor is
  // a card inside a fragment, which `Children.toArray` doesn't open. A card without a mode counts
  // as one for several answers.
  const isCard = (child: ReactNode): child is ReactElement<SelectableCardProps> =>
    isValidElement<SelectableCardProps>(child) &&
    child.type === SelectableCard &&
    (child.props.mode ?? MULTI) === mode;
  // `typeof null` is 'object' too, hence the fallback inside the branch. A string or a missing
  // value gives an empty record, so no card is ticked.
  const ticked = typeof value === 'object' ? (value ?? {}) : {};

  const render = (card: ReactElement<SelectableCardProps>) => {
    // The card's name is taken out here because the clone's `name` is overwritten with the one for
    // the whole group.
    const { name: cardName = '', ...own } = card.props;
    // The group's props win over the card's own `isChecked` and `onChange`. Disabled and read-only
    // are combined instead: either side can turn them on, and neither can turn off the other's.
    return cloneElement(card, {
      name: name ?? ownId,
      isChecked: mode === SINGLE ? value === cardName : Boolean(ticked[cardName]),
      isDisabled: isDisabled || own.isDisabled,
      isReadOnly: isReadOnly || own.isReadOnly,
      modifiers: joinClassNames(own.modifiers, 'm-full-height'),
      // For several answers the record is copied and one entry turned over: `{ early: true }` with
      // "late" pressed becomes `{ early: true, late: true }`. Entries without a card stay in the
      // copy, and the parent's record isn't changed.
      onChange: (event: ChangeEvent<HTMLInputElement>) =>
        onChange?.(
          event,
          mode === SINGLE ? cardName : { ...ticked, [cardName]: !ticked[cardName] },
        ),
    });
  };

  // `useBackgroundModifiers` is a hook called inside this expression, so no early return may be
  // put above it.
  return (
    <fieldset
      className={joinClassNames(
        'c-selectable-card-group',
        { 'm-required': isRequired, 'm-compact': isLeadingVisualCards },
        useBackgroundModifiers(),
      )}
      aria-describedby={errors?.length ? `${ownId}-errors` : undefined}
      data-test="selectable-card-group"
    >
      {errors && errors.length > 0 && (
        <div id={`${ownId}-errors`} className="c-selectable-card-group__errors">
          <InlineMessages hasRoundedCorners={hasNewMessageLook()}>
            {errors.map((error) => (
              <InlineMessages.Error key={error}>{error}</InlineMessages.Error>
            ))}
          </InlineMessages>
        </div>
      )}
      {label && <legend className="c-selectable-card-group__legend">{label}</legend>}
      <ul className="c-selectable-card-group__cards">
        {Children.toArray(children)
          .filter(isCard)
          .map((card) => (
            <li key={card.key} className="c-selectable-card-group__cell">
              {render(card)}
            </li>
          ))}
        {/* Adds empty cells, with which older style sheets fill the last row. */}
        {[1, 2, 3].map((cell) => (
          <li key={cell} className="c-selectable-card-group__cell m-fake" aria-hidden />
        ))}
      </ul>
    </fieldset>
  );
}
SelectableCardGroup.displayName = 'SelectableCardGroup';
