import {
  type FocusEvent,
  type KeyboardEvent,
  type MouseEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { PopoverHandle } from '../../../components/popovers/panel/SimplePopover';
import { TOOLTIP_ARIA_IDS } from '../../../components/popovers/tooltips/tooltipConstants';
import { useTimer } from '../../../core/react/hooks/useTimer';

/** In ms: how long the pointer or focus rests on a card before its tooltip opens, and until it closes. */
const DELAYS = { pointer: 500, focus: 150, leave: 100 };

const findCard = (target: EventTarget) =>
  (target as Element).closest<HTMLElement>('[data-kpi-card]');

/** A single tooltip for many cards, of which only one can be reached with Tab. */
export function useKpiTip() {
  const list = useRef<HTMLDivElement>(null);
  const stop = useRef<HTMLElement>(undefined);
  const popover = useRef<PopoverHandle>(null);
  const [told, setTold] = useState<HTMLElement>();
  const timer = useTimer();

  const listCards = () => Array.from(list.current?.children ?? []) as HTMLElement[];
  const moveStop = (card?: HTMLElement) => {
    if (stop.current) stop.current.tabIndex = -1;
    if (card) card.tabIndex = 0;
    stop.current = card;
  };
  useLayoutEffect(() => {
    // Lets Tab reach only one card, also after other cards have been rendered.
    const cards = listCards();
    for (const card of cards) if (card !== stop.current) card.tabIndex = -1;
    if (!stop.current?.isConnected) moveStop(cards[0]);
  });

  useLayoutEffect(() => {
    told?.setAttribute('aria-describedby', TOOLTIP_ARIA_IDS.TEXT);
    return () => told?.removeAttribute('aria-describedby');
  }, [told]);

  const tell = (card?: HTMLElement) => {
    timer.cancel();
    setTold(card);
  };
  const place = told ? listCards().indexOf(told) : -1;
  return {
    list,
    /** Event handlers for the cards and their tooltip, which stays open while the pointer is over it. */
    rootHandlers: {
      onMouseOver({ target }: MouseEvent) {
        const card = findCard(target);
        if (card && card !== told) timer.start(() => tell(card), DELAYS.pointer);
        else timer.cancel();
      },
      onMouseLeave() {
        // A tooltip that has opened as a popup covers the page, and stays open when the pointer moves.
        if (!popover.current?.isOpenedAsPopup()) timer.start(() => tell(), DELAYS.leave);
      },
    },
    listHandlers: {
      onClick: ({ target }: MouseEvent) => tell(findCard(target) ?? undefined),
      onFocus({ target }: FocusEvent) {
        const card = findCard(target);
        if (!card) return;
        moveStop(card);
        // The tooltip opens later, as the page may first scroll to the card, which closes all tooltips.
        if (card.matches(':focus-visible')) timer.start(() => tell(card), DELAYS.focus);
      },
      onBlur() {
        if (!popover.current?.isOpenedAsPopup()) tell();
      },
      onKeyDown(event: KeyboardEvent) {
        const card = findCard(event.target);
        if (!card) return;
        if (event.key === 'Enter' || event.key === ' ') tell(card);
        else {
          const next = findNext(listCards(), card, event.key);
          if (!next) return;
          next.focus();
        }
        event.preventDefault();
      },
    },
    tip:
      told && place >= 0
        ? {
            place,
            popoverProps: {
              ref: popover,
              isOpen: true,
              isFocusKept: true,
              relativeTo: told,
              // Closes only this tooltip, since the same click may have opened the tooltip of another card.
              onClose: () => setTold((newest) => (newest === told ? undefined : newest)),
            },
          }
        : undefined,
  };
}

function findNext(cards: readonly HTMLElement[], card: HTMLElement, key: string) {
  const place = cards.indexOf(card);
  const perRow = cards.findIndex(({ offsetTop }) => offsetTop > (cards[0]?.offsetTop ?? 0));
  const rowStep = perRow < 0 ? cards.length : perRow;
  const steps: Readonly<Record<string, number>> = {
    ArrowRight: place + 1,
    ArrowLeft: place - 1,
    ArrowDown: place + rowStep,
    ArrowUp: place - rowStep,
    Home: 0,
    End: cards.length - 1,
  };
  return cards[steps[key] ?? -1];
}
