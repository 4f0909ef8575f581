/*
 * Shows one page of a form at a time and stores each change as it is made. A click on a field
 * leads to a signature, an immediate change or a popup, depending on the field's type. Changes go
 * through one queue and build on the latest stored form, and each stored result replaces the form
 * on screen. The status line and the button for the next open field are derived from that form.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { createTaskQueue } from '../../../../ui/platform/core/async/createTaskQueue';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import type {
  CustomForm,
  CustomFormField,
  CustomFormValue,
} from '../../../../ui/platform/forms/customForms/customFormTypes';
import { PreviewContainer } from '../../../../ui/platform/forms/customForms/PreviewContainer';
import { loadForm, savePage } from '../../data/forms';
import { isOutdated } from '../../data/saveChanges';
import { FieldPopup } from './FieldPopup';
import { findOpenFields, isChoice, isSignature, lockSignatures } from './formRules';
import { openSignature } from './openSignature';
import './ScannedForm.css';
import './texts';

/** A scanned paper form. Clicking a field opens a popup for its value. */
export function ScannedForm({ form: loaded }: { form: CustomForm }) {
  const [form, setForm] = useState(loaded);
  const [number, setNumber] = useState(1);
  const [highlighted, setHighlighted] = useState<number>();
  const [failure, setFailure] = useState<readonly string[]>([]);
  const preview = useRef<{ scrollUpToHighlightedField(): void }>(null);
  // Derived on each render, so a signature field can unlock as soon as a saved form arrives.
  const pages = lockSignatures(form.pages);
  const page = pages.find((candidate) => candidate.number === number);
  const open = findOpenFields(pages);

  /** The latest stored form, to which the next change is applied. */
  const newest = useRef(form);
  // Kept in state so that renders share one queue. A queue per render couldn't make a change wait
  // for an earlier one.
  const [saveInTurn] = useState(createTaskQueue);
  // Sets both copies: a queued change reads the ref right away, while the state reaches the code
  // with the next render.
  const take = (saved: CustomForm) => {
    newest.current = saved;
    setForm(saved);
  };
  // Reads newest.current when its turn comes, not when the user clicks. If two boxes are ticked
  // quickly, the second save therefore starts from the result of the first. The page number is the
  // one from the render that created the handler.
  const change = (field: CustomFormField, value: CustomFormValue) => {
    setFailure([]);
    return saveInTurn(async () => {
      try {
        take(await savePage(newest.current, number, field, value));
      } catch (failure) {
        // Fetches the current form so that another try doesn't start from the outdated one. The
        // error is still thrown afterwards, for the popup or the page to show, and a failed reload
        // is just logged.
        if (isOutdated(failure)) await loadForm().then(take, console.error);
        throw failure;
      }
    });
  };
  const handleField = (field?: CustomFormField) => {
    setHighlighted(undefined);
    if (!field || field.disabled) return;
    if (isSignature(field)) return openSignature(form, field, take);
    if (isChoice(field)) {
      // A radio button stores its own id, while a checkbox flips: no value becomes true, and true
      // becomes false.
      const value = field.type === 'RADIO_BUTTON' ? field.id : !field.value;
      // No popup is open for these fields, so the failure appears above the form.
      change(field, value).catch((error) => setFailure(explainFailure(error)));
      return;
    }
    ViewPopupService.showPopup({
      baseId: 'form-field',
      componentElement: <FieldPopup field={field} onSave={(value) => change(field, value)} />,
    });
  };

  const goToNext = () => {
    // The first open field in page order, which may be on another page. Page and highlight change
    // together, so the effect below scrolls after both are rendered.
    const [next] = open;
    if (!next) return;
    setNumber(next.page);
    setHighlighted(next.field.id);
  };
  useEffect(() => {
    if (highlighted !== undefined) preview.current?.scrollUpToHighlightedField();
  }, [highlighted]);

  return (
    <>
      <div className="site-form-state">
        <p role="status">{describeState(form, open.length)}</p>
        {!form.is_locked && open.length > 0 && (
          <StyledButton label={localize('site.forms.next')} onClick={goToNext} />
        )}
      </div>
      {failure.length > 0 && (
        <InlineMessages isIncludeMargin>
          {failure.map((text) => (
            <InlineMessages.Error key={text}>{text}</InlineMessages.Error>
          ))}
        </InlineMessages>
      )}
      <PreviewContainer
        ref={preview}
        fields={page?.fields}
        size={page?.size}
        imageUrl={page?._links?.preview}
        pages={pages}
        selectedIndex={number}
        onPageSelect={(chosen) => {
          // Also lets goToNext highlight the same field again later, since scrolling depends on a
          // change of the highlight.
          setHighlighted(undefined);
          setNumber(chosen);
        }}
        highlightedFieldId={highlighted}
        onFiledClick={handleField}
        isWaitForContentLoaded
        withPaperEffect
      />
    </>
  );
}

function describeState({ is_locked, name }: CustomForm, openCount: number) {
  // Comes first, so a locked form counts as signed whatever its number of open fields.
  if (is_locked) return localize('site.forms.signed', { name: name ?? '' });
  return openCount
    ? localize('site.forms.open', { count: openCount })
    : localize('site.forms.complete');
}
