/*
 * Loads an incident into a form, shows it in a popup with tabs, and saves it. `load` fills the
 * form model and chooses the first tab; `save` then validates that model, sends it together with a
 * record of the unchanged fields, and closes the popup on success. If the server's version is
 * newer, the stored form is loaded and merged into the open one, so the user can go on from there.
 * The tab ids are widget names, which ties the tab list, the widget filter and the search for
 * errors together.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import type { LinksModel } from '../../../../ui/platform/components/notes/notesSlot';
import type { ShownInPopup } from '../../../../ui/platform/components/popups/ViewPopupService';
import { useAsync, useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { LeaveGuard } from '../../../../ui/platform/core/unsavedChanges/LeaveGuard';
import { FluentFormPopup } from '../../../../ui/platform/fluentForms/popup/FluentFormPopup';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import { FormModel, WidgetModel } from '../../../../ui/platform/forms/FormModel';
import type { FormNode } from '../../../../ui/platform/forms/pageModel';
import { loadIncident, saveIncident } from '../../data/incidents';
import { PERSON_PAGE, type Person } from '../../data/people';
import { isOutdated } from '../../data/saveChanges';
import { LoadFailure } from '../../parts/Loaded';
import { getUnchanged, takeStored } from '../../parts/storedFields';
import '../../../../ui/platform/components/modals/texts';

interface IncidentPopupProps extends ShownInPopup {
  id: number;
  title: string;
  onSaved: () => unknown;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

/** An incident, with a tab for each part of its form. */
export function IncidentPopup({ id, title, onSaved, close, ref }: IncidentPopupProps) {
  // Undefined until the incident has loaded.
  const [tab, setTab] = useState<string | number>();
  // Stays undefined until the links are changed in the popup. Until then, the links that came with
  // the person are shown.
  const [noteLinks, setNoteLinks] = useState<LinksModel>();
  const form = useFluentForm({ isCheckDirtyState: true, close });
  // Lets the holder of the ref close the popup through `LeaveGuard` rather than directly.
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }), []);

  const load = useEvent(async () => {
    const incident = await loadIncident(id);
    form.initFluentFormModel(incident.form);
    // Runs on each load, so a retry also goes back to the first tab.
    setTab(listTabs(incident.form)[0]?.id);
    return incident;
  });
  const { data: incident, error, isLoading, refresh } = useAsync(load);

  const body = useRef<HTMLDivElement>(null);
  /** Scrolls up, since the messages about errors are shown above the fields. */
  const showMessages = () => body.current?.scrollTo({ top: 0 });
  const save = async () => {
    const tree = form.fluentFormModel;
    if (!tree) return;
    // Messages from an earlier attempt go first, so that those shown afterwards belong to this
    // one.
    form.removeAllMessages();
    if (!form.validate()) {
      // Opens the tab that contains the invalid field.
      setTab(findWrongTab(tree, tab));
      showMessages();
      return;
    }
    // Set by the request itself, so the steps below don't depend on what `handleRawRequest`
    // returns.
    let isSaved = false;
    // Made before the request is sent, because it is used twice: its payload goes along with the
    // save, and its values tell `takeStored` which fields were unchanged if the save is refused as
    // outdated.
    const unchanged = getUnchanged(tree);
    const saving = saveIncident(id, form.getFormData(), unchanged.toPayload()).then(() => {
      isSaved = true;
    });
    await form.handleRawRequest(saving);
    // Awaits the same request again to look at its failure. One that isn't about outdated data
    // needs no more work here, and the popup stays open.
    await saving.catch(async (failure) => {
      if (!isOutdated(failure)) return;
      // If this load fails too, the error is logged and the form keeps what the user entered.
      const stored = await loadIncident(id).catch(console.error);
      if (stored) takeStored(form, stored.form, unchanged.toValues());
    });
    // Comes before the decision to close, so the caller hears of a save even if the popup stays
    // open.
    if (isSaved) onSaved();
    // Keeps the popup open if the user has closed the progress dialog and changed something since.
    if (isSaved && !form.getDirtyCheckPlugin()?.isDirty()) form.closeSkipDirtyCheck();
    else showMessages();
  };
  // The save button appears once the incident has loaded, and not for a closed incident, which
  // leaves just the cancel button.
  return (
    <FluentFormPopup
      title={title}
      onClose={() => close?.()}
      popupBodyRef={body}
      hasBackgroundColor
      categories={incident && listTabs(incident.form)}
      selectedCategoryId={tab}
      onCategoryChange={setTab}
      onFilterWidgets={({ name }) => name === tab}
      isRenderEmployeeLinks={Boolean(incident)}
      isRenderNotes
      employeeQuickLinksData={incident && describePerson(incident.person)}
      linksModel={noteLinks ?? incident?.person.links}
      onChangeLinksModel={setNoteLinks}
      notice={
        error !== undefined && !isLoading ? (
          <LoadFailure error={error} onRetry={refresh} />
        ) : undefined
      }
      fluentFormModel={form.fluentFormModel}
      onChangeFluentFormModel={form.changeFluentFormModel}
      renderToolbar={() => (
        <>
          <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
          {incident && !incident.is_closed && (
            <StyledButton primary label={localize('actions.save')} onClick={save} />
          )}
        </>
      )}
    />
  );
}

/**
 * Makes a tab of each `WidgetModel` and drops other entries. The id must be the widget's name,
 * because the popup shows the widgets whose name equals the selected tab.
 */
const listTabs = (tree: FormNode) =>
  new FormModel(tree)
    .getWidgets()
    .flatMap((widget) =>
      widget instanceof WidgetModel
        ? [{ id: widget.getName() ?? '', title: widget.getLabel() ?? '' }]
        : [],
    );

/** The current tab, or the first tab with errors if the current one has none. */
function findWrongTab(tree: FormNode, present?: string | number) {
  // Collects the names of the widgets with errors of either kind, in form order.
  const wrong = new FormModel(tree)
    .validate()
    .getWidgets()
    .filter((widget) => widget.getErrors().length + widget.getInternalErrors().length > 0)
    .map((widget) => widget.getName());
  // With errors in tabs B and C, a user in C stays there, while a user in A is taken to B. If no
  // widget reports an error, the tab doesn't change. The current tab is compared as a string
  // because its id can also be a number.
  return wrong.includes(String(present)) ? present : (wrong[0] ?? present);
}

const describePerson = (person: Person) => ({
  id: person.account_id,
  employeeId: person.employee_id,
  fullName: person.display_name,
  nameAbbreviation: person.abbr,
  photoHref: person._links.photo_href,
  profileUrl: PERSON_PAGE,
});
