/*
 * Lets the user edit a report's searches in a popup and applies them together. The fields start
 * with the drafts from `typed` or else the applied texts, and edits then live in the popup's own
 * state. Applying, by button or Enter, closes the popup, empties `typed` and passes on the changed
 * selectors. Closing without applying discards the edits and leaves older drafts as they were.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { TextInput, type TextInputProps } from '../../../components/formControls/inputs/TextInput';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ResumeSearchTooltip } from './ResumeSearchTooltip';
import { readTypedText, type TypedSearches, withSearchTexts } from './searchSelectors';
import './texts';

interface SearchPopupContainerProps extends ShownInPopup {
  selectors: readonly ReportSelector[];
  quickFindSelector?: ReportSelector;
  resumeSearchSelector?: ReportSelector;
  onApplySelectors: (selectors: ReportSelector[]) => unknown;
  typed?: TypedSearches;
}

/** A popup for narrow pages, with a report's "Quick find" and "Search in resumes" fields. */
export function SearchPopupContainer({
  selectors,
  quickFindSelector,
  resumeSearchSelector,
  onApplySelectors,
  typed,
  close,
}: SearchPopupContainerProps) {
  // Read only when the popup mounts, so later changes of the selectors or of `typed` don't
  // overwrite what the user is typing. Both keys exist even if the report has one search. The
  // extra one has no effect, because `withSearchTexts` looks texts up by the types of the existing
  // selectors.
  const [texts, setTexts] = useState({
    TextSearch: readTypedText('TextSearch', quickFindSelector?.parameters, typed),
    FullTextSearch: readTypedText('FullTextSearch', resumeSearchSelector?.parameters, typed),
  });
  const fields = useRef<HTMLDivElement>(null);
  // The user wants to type at once, so the first field gets the focus, also on a phone.
  useEffectOnce(() => fields.current?.querySelector('input')?.focus());
  const apply = () => {
    close?.();
    // Both texts are applied at once, so no draft of either type is still pending.
    typed?.clear();
    // Rewrites each search selector, also one whose text wasn't edited: parameters such as `{
    // SearchText: 'old', Other: '1' }` come out with `SearchText` alone.
    onApplySelectors(withSearchTexts(selectors, texts));
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // An Enter that only confirms a word in an input method must not apply a half-typed text.
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
    // Keeps this Enter from also causing the browser's default action or reaching key handlers
    // further out.
    event.preventDefault();
    event.stopPropagation();
    apply();
  };
  return (
    <PopupWrapper width="small" onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.search')} />
      <PopupWrapper.Body>
        <div ref={fields} className="c-search-selectors-popup">
          {quickFindSelector && (
            <TextSearch
              label={localize('reports.quickFind')}
              value={texts.TextSearch}
              onKeyDown={onKeyDown}
              onChange={(TextSearch) => setTexts({ ...texts, TextSearch })}
            />
          )}
          {resumeSearchSelector && (
            <ResumeSearchTooltip
              styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
            >
              <TextSearch
                leftIcon
                label={localize('reports.resumeSearch')}
                value={texts.FullTextSearch}
                onKeyDown={onKeyDown}
                onChange={(FullTextSearch) => setTexts({ ...texts, FullTextSearch })}
              />
            </ResumeSearchTooltip>
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.close')} onClick={() => close?.()} />
        <StyledButton primary label={localize('core.apply')} onClick={apply} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

const TextSearch = (props: TextInputProps) => (
  <div className="simplified-selector">
    <TextInput {...props} />
  </div>
);
