/*
 * Shows a report's additional settings in a side panel and hands over an edited copy when the user
 * applies it. A form description supplies the sections, rows, warning and checks, while this
 * component keeps the state: the settings as opened, the current ones, a fault and the folded
 * sections. Fields report edits through `change`, which updates a ref first and then the rendered
 * state. Apply reads the ref, looks for a fault, completes edited settings and passes the result
 * to the popup, which calls `onApply`.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { Accordion } from '../../../components/display/Accordion';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import {
  SidePanelBody,
  SidePanelFooter,
  SidePanelHeader,
} from '../../../components/popups/SidePanelParts';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { type ChangeSettings, SettingsFieldView } from './SettingsFieldView';
import type { SettingsFormDescription, SettingsRow } from './settingsFields';
import './SettingsForm.css';
import '../texts';
import './texts';

export interface SettingsFormProps extends EditedPopupProps {
  form: SettingsFormDescription;
  selector: ReportSelector;
  onApply: (selector: ReportSelector) => unknown;
}

/** The form for a report's additional settings. The report only changes when the user applies them. */
export function SettingsForm({ form, selector, onApply, ...props }: SettingsFormProps) {
  // Changes of the report while the form is open are ignored.
  const [opened] = useState(selector);
  const [settings, setSettings] = useState(opened);
  /** The latest settings, so that quick changes and a click on Apply right after them lose nothing. */
  const newest = useRef(opened);
  // The message of the last failed check. It appears above the form as an error and is undefined
  // until an Apply finds a fault.
  const [fault, setFault] = useState<string>();
  // Holds the title keys of closed sections, so an empty set means that all sections start
  // expanded, including one that only appears after an edit.
  const [folded, setFolded] = useState<ReadonlySet<string>>(new Set());
  // Compares by content with the settings as opened, so an edit that is taken back to the old
  // values no longer counts as a change.
  const isEdited = ({ parameters }: ReportSelector) => !deepEqual(parameters, opened.parameters);
  const popup = useEditedPopup(props, isEdited(settings));

  // Merges a partial edit into the newest parameters. An edit given as a function receives those
  // parameters rather than the rendered ones, so two edits before the next render both survive:
  // {A: '1'} and then {B: '1'} leave A and B set.
  const change: ChangeSettings = (edit) => {
    const { parameters } = newest.current;
    const changes = typeof edit === 'function' ? edit(parameters) : edit;
    newest.current = { ...newest.current, parameters: { ...parameters, ...changes } };
    setSettings(newest.current);
  };
  const apply = () => {
    const { current } = newest;
    const found = form.findFault?.(current);
    // Stops before `popup.apply`, so a fault leaves the form open and `onApply` uncalled.
    if (found) return setFault(found);
    // Completes only changed settings. Otherwise, the view would count as changed without a change.
    const completed = isEdited(current) && form.complete?.(current);
    // `completed` is false without an edit and undefined if the form has no `complete`. In both
    // cases the current settings go out as they are.
    const applied = completed ? { ...current, parameters: completed } : current;
    return void popup.apply(() => onApply(applied));
  };
  // Builds a new set each time, because React skips the update if it gets the same object back.
  const fold = (title: string, isExpanded: boolean) =>
    setFolded((old) =>
      isExpanded ? new Set([...old].filter((each) => each !== title)) : new Set([...old, title]),
    );

  const title = localize('reports.additionalSettings');
  // Reads the edited settings, not the opened ones, so the warning and the list of sections follow
  // each change at once.
  const warning = form.getWarning?.(settings);
  const sections = form.sections.filter(({ isShown }) => isShown?.(settings) ?? true);
  return (
    <SidePanel
      ariaTitle={title}
      inlineMessages={fault ? [{ id: 'fault', type: 'error', message: fault }] : undefined}
    >
      <SidePanelHeader title={title} onClose={popup.askToClose} />
      <SidePanelBody>
        <EditedPopupReasons popup={popup} />
        {warning && (
          <InlineMessages isIncludeMargin>
            <InlineMessages.Warning>{warning}</InlineMessages.Warning>
          </InlineMessages>
        )}
        <Accordion isLight isNoSidePadding>
          {sections.map(({ titleKey, count, listRows }) => (
            <Accordion.Item
              key={titleKey}
              height={0}
              isAddSeparators
              isExpanded={!folded.has(titleKey)}
              onToggle={(isExpanded) => fold(titleKey, isExpanded)}
              title={
                <>
                  {localize(titleKey)} <span className="c-count">({count(settings)})</span>
                </>
              }
            >
              <SettingsRows rows={listRows(settings)} settings={settings} change={change} />
            </Accordion.Item>
          ))}
        </Accordion>
      </SidePanelBody>
      <SidePanelFooter>
        <EditedPopupButtons
          popup={popup}
          onApply={apply}
          cancelTrackingId={form.cancelTrackingId}
          applyTrackingId={form.applyTrackingId}
        />
      </SidePanelFooter>
    </SidePanel>
  );
}

interface SettingsRowsProps {
  rows: readonly SettingsRow[];
  settings: ReportSelector;
  change: ChangeSettings;
}

const SettingsRows = ({ rows, settings, change }: SettingsRowsProps) => (
  <div className="c-special-settings">
    {rows.map((row) => {
      // A row is either one field, recognized by its `kind`, or an array of fields that share a
      // line. Both become an array here; a row of exactly two tells its fields that they stand
      // beside each other.
      const fields = 'kind' in row ? [row] : row;
      return (
        <div key={fields[0]?.key} className="c-special-settings__row">
          {fields.map((field) => (
            <SettingsFieldView
              key={field.key}
              field={field}
              settings={settings}
              change={change}
              isBesideField={fields.length === 2}
            />
          ))}
        </div>
      );
    })}
  </div>
);
