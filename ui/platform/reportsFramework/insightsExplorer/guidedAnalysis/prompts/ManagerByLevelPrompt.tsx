/*
 * Lets the user pick a level and then managers of that level. Both parts live in one choice. A new
 * level goes through chooseLevel, which replaces the whole choice, so managers of the previous
 * level can't remain in it, while a change of managers keeps the level.
 */
import { localize } from '@tovu/i18n';
import { MultiSelectLookupContainer } from '../../../../components/lookups/MultiSelectLookupContainer';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { ManagersPrompt } from '../../../../orvantis/contract/promptRecords';
import type { PromptInput } from './PromptInput';
import '../../../../components/lookups/texts';
import '../texts';

/**
 * The managers are held as the values of their options, not as records.
 */
interface Chosen {
  level: string;
  managers: readonly unknown[];
}

/** Selects managers of one level. At first, all of them are selected. */
export const ManagerByLevelPrompt: PromptInput<ManagersPrompt, Chosen> = {
  // Starts with the first level. If there are no levels, the level is '' and the manager field is
  // disabled.
  getFirstChoice: (prompt) => chooseLevel(prompt, prompt.settings.managersByLevel[0]?.value ?? ''),
  // Level '2' with managers 7 and 9 gives {"level":"2","managers":"7,9"}. If either part is empty,
  // the whole answer is '', so a level without managers is never answered.
  getAnswer: ({ level, managers }) =>
    level && managers.length ? JSON.stringify({ level, managers: managers.join(',') }) : '',
  rules: { required: true },
  render: ({ prompt, choice: { level, managers }, isError, onChange }) => (
    <>
      <SelectUnified
        name={`${prompt.name}-level`}
        label={localize('reports.guidedAnalysis.managerType')}
        options={prompt.settings.managersByLevel}
        value={level}
        required
        error={isError && !level}
        onChange={(chosen) => onChange(() => chooseLevel(prompt, chosen))}
      />
      <MultiSelectLookupContainer
        // Without a new field for each level, suggestions from the previous level would stay.
        key={level}
        name={prompt.name}
        label={localize('employee.managers')}
        listOptions={listManagers(prompt, level)}
        searchColumns={['label']}
        tableSettings={{
          columns: [{ name: 'label', label: localize('core.fullName') }],
          rowKey: 'value',
          highlightColumns: ['label'],
        }}
        popupTitle={localize('reports.guidedAnalysis.browseAndSelectManagers')}
        itemsPlaceholder={`${localize('employee.managers')} ({0})`}
        value={managers}
        isDisabled={!level}
        isRequired
        isError={isError && Boolean(level)}
        onChange={(chosen) => onChange((now) => ({ ...now, managers: chosen ?? [] }))}
      />
    </>
  ),
};

/**
 * The level is kept as text, so each option's value is converted before the comparison. A level
 * that isn't found has no managers.
 */
const listManagers = ({ settings }: ManagersPrompt, level: string) =>
  settings.managersByLevel.find(({ value }) => String(value) === level)?.managers ?? [];

/**
 * Takes the raw value of an option as well as the text from the select, and converts both, because
 * listManagers compares with text.
 */
const chooseLevel = (prompt: ManagersPrompt, level: unknown): Chosen => ({
  level: String(level),
  managers: listManagers(prompt, String(level)).map(({ value }) => value),
});
