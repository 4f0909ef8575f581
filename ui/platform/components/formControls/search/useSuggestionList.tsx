/*
 * Keeps the open state of a suggestion list and returns it together with the list's popover and
 * the handlers a search field needs. The field decides when to call `open`, `openLater` or
 * `openBesideKeyboard`, and sends its key events to `handleKeyDown`. An open list gets those
 * events through its ref, and closes by calling `close`.
 */
import { ThemeProvider } from '@tovu/runtime';
import { type KeyboardEvent, type RefObject, useEffect, useId, useRef, useState } from 'react';
import { debounce } from '../../../core/async/functionUtils';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import { KEY_CODES } from '../../../core/UiConstants';
import { SimplePopover } from '../../popovers/panel/SimplePopover';
import { SearchSuggestions, type SearchSuggestionsHandle } from './SearchSuggestions';
import type { SuggestionsOptions } from './searchSuggestion';

/** How long an on-screen keyboard can take to resize the page, in ms. */
const KEYBOARD_PAUSE = 250;

interface ListOptions extends SuggestionsOptions {
  input: RefObject<HTMLInputElement | null>;
  isAlwaysPlaceAtBottom?: boolean;
  isNotchHidden?: boolean;
  isMatchFieldWidth?: boolean;
}

/** The list of suggestions of a search field, with its open state and its key handler. */
export function useSuggestionList({
  suggestions,
  isSearching,
  onSuggestionClick,
  input,
  isMatchFieldWidth,
  ...popoverProps
}: ListOptions) {
  const [isWanted, setIsWanted] = useState(false);
  // Suggestions that become undefined hide the list at once, but `isWanted` remains, so it shows
  // again if they return before `close` is called.
  const isOpen = isWanted && suggestions !== undefined;
  const list = useRef<SearchSuggestionsHandle>(null);
  const id = useId();

  const open = useEvent(() => {
    // Opening ends the wait for the keyboard, so later resizes no longer open the list.
    WindowResizeService.unsubscribe(openLater);
    setIsWanted(suggestions !== undefined);
  });
  // Created once, because unsubscribing and cancelling need the very function that was subscribed.
  const [openLater] = useState(() => debounce(open, KEYBOARD_PAUSE));
  const close = useEvent(() => setIsWanted(false));
  // Without this, a pending call or a resize could still try to open the list after unmounting.
  useEffect(
    () => () => {
      openLater.cancel();
      WindowResizeService.unsubscribe(openLater);
    },
    [openLater],
  );

  const openBesideKeyboard = () => {
    if (!Device.mobile) return open();
    // On mobile devices, resizes also call the debounced function, so the list opens once the page
    // has settled.
    WindowResizeService.subscribe(openLater);
    openLater();
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (isOpen) return list.current?.onInputKeyDownPress(event);
    // A closed list reacts to the down arrow only; other keys keep their usual effect.
    if (!suggestions || getKeyCode(event) !== KEY_CODES.DOWN_ARROW) return;
    event.preventDefault();
    open();
  };

  const popover = suggestions && (
    <SimplePopover
      {...popoverProps}
      isOpen={isOpen}
      isScrollLargeContent
      noContainerPaddings
      relativeTo={input.current}
      onClose={close}
    >
      <ThemeProvider>
        <SearchSuggestions
          id={id}
          suggestions={suggestions}
          isSearching={isSearching}
          onSuggestionClick={onSuggestionClick}
          isMatchFieldWidth={isMatchFieldWidth}
          suggestionsApiRef={list}
          relativeTo={input.current}
          onCloseSuggestions={close}
        />
      </ThemeProvider>
    </SimplePopover>
  );
  return { id, isOpen, open, close, openLater, openBesideKeyboard, handleKeyDown, popover };
}
