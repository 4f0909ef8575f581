/*
 * Adds a button to a text field that opens a list of tags and inserts the chosen one. `toggle`
 * opens the popover and starts the load if there are no tags yet; the popover shows a spinner, a
 * failure or the list. A click on a tag goes through the field's handle, which inserts the tag's
 * `metadata`. Tags that would make the text longer than `maxlength` are disabled.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import {
  type TextAreaHandle,
  type TextAreaProps,
  TextAreaUnified,
} from '../../../components/formControls/inputs/TextAreaUnified';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import { ActionsList } from '../../../components/popovers/menus/ActionsList';
import { SimplePopover } from '../../../components/popovers/panel/SimplePopover';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { ReportTagsService } from '../../../services/reports/ReportTagsService';
import './TextAreaWithTags.css';
import './texts';

const PRIORITIES = { right: 4, bottom: 3, top: 2, left: 1 };
/**
 * Defined outside the component, so `useAsync` gets the same function on each render.
 */
const loadTags = () => ReportTagsService.loadWithCache();

/** A text field for texts with tags, which the service replaces by their values. */
export function TextAreaWithTags({ textAreaProps }: { textAreaProps: TextAreaProps }) {
  // Without a `maxlength` the room is infinite, and no tag is disabled.
  const { value, maxlength = Number.POSITIVE_INFINITY } = textAreaProps;
  // `area` is the handle that inserts text, `element` the DOM field whose selection is read, and
  // `button` the anchor of the popover.
  const area = useRef<TextAreaHandle>(null);
  const element = useRef<HTMLTextAreaElement>(null);
  const button = useRef<HTMLDivElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  const { data: tags, isError, refresh } = useAsync(loadTags, { isLazy: true });
  useEffectOnce(() => {
    // Tags are inserted at the end until the user has placed the cursor in the text.
    const { length } = element.current?.value ?? '';
    element.current?.setSelectionRange(length, length);
  });
  // The failure is shown through `isError`. The catch logs it and prevents an unhandled rejection.
  const load = () => void refresh().catch(console.error);
  const toggle = () => {
    // Loaded tags are kept, while opening the list again after a failure makes a new attempt.
    if (!isOpen && !tags) load();
    setIsOpen(!isOpen);
  };
  // While the list is closed, both are 0, which does no harm because `room` matters just for the
  // list.
  const { selectionStart = 0, selectionEnd = 0 } = (isOpen && element.current) || {};
  // Selected text counts as free, since a tag takes its place. With a `maxlength` of 100, 90
  // characters and 5 of them selected, the room is 100 - 90 + 5 = 15: a tag of 15 characters is
  // enabled, one of 16 is not.
  const room = maxlength - (value ?? '').length + (selectionEnd - selectionStart);
  return (
    <div className="c-text-area-with-tags">
      <TextAreaUnified {...textAreaProps} ref={area} inputRef={element} />
      <div ref={button} className="c-text-area-with-tags__add-tags-button">
        <StyledButton label={localize('reports.addTags')} aria-expanded={isOpen} onClick={toggle} />
      </div>
      <SimplePopover
        isOpen={isOpen}
        relativeTo={button.current}
        positionPriorities={PRIORITIES}
        isScrollLargeContent
        isPopupShouldUpdateOnChildrenChange
        onClose={() => setIsOpen(false)}
      >
        <div className="c-text-area-with-tags__tag-list">
          {!tags && !isError && <Spinner />}
          {isError && <LoadFailure text="reports.tagsNotLoaded" onTryAgain={load} />}
          {tags && (
            <ActionsList ariaLabel={localize('reports.addTags')}>
              {tags.map(({ label, metadata }) => (
                <StyledButton
                  key={metadata}
                  noPresetStyles
                  label={label}
                  disabled={metadata.length > room}
                  onClick={() => {
                    setIsOpen(false);
                    // The user sees `label`, but the text gets `metadata`.
                    area.current?.insertContent(metadata);
                  }}
                />
              ))}
            </ActionsList>
          )}
        </div>
      </SimplePopover>
    </div>
  );
}
