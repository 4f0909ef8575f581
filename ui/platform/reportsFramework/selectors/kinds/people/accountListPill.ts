import { loadPart } from '../../../../runtime/loaders/loadPart';
import type { PillQuestion, PillRow, PillSource } from '../../SelectorRow';
import { nameChosen, readAccounts, readOnlyAccount, readSelection } from './accountLists';

const toWords = (value: string) => ({
  value,
  icon: 'icon-team',
  trackingId: '61d4ce55-2388-4ada-ac73-34b3b1d5ee30',
});

/** Loads the code that requests names of employees. Only pills whose text needs a request load it. */
const loadNames = () => loadPart(import('./askForPeople'));

/** Shows the employees that a report is about. If it is about all of them, there is no pill. */
export const accountListPill: PillRow = {
  className: 'm-account-list',
  getWords(source) {
    const name = nameChosen(source);
    return name ? toWords(name) : undefined;
  },
  getQuestion: (source) =>
    readAccounts(source.parameters).length ? askForAccount(source) : askForSelection(source),
};

function askForAccount({ parameters }: PillSource): PillQuestion | undefined {
  const id = readOnlyAccount(parameters);
  if (!id || typeof parameters.object_name === 'string') return undefined;
  return {
    key: `account ${id}`,
    ask: async () => toWords(await (await loadNames()).nameAccount(id)),
  };
}

/** The request for the pill's text: the number of selected employees, or the name of a single one. */
function askForSelection({ name, parameters }: PillSource): PillQuestion | undefined {
  const selection = readSelection(parameters);
  const { counters } = selection ?? {};
  if (!selection || (selection.pillLabel && counters && counters.total !== 1)) return undefined;
  return {
    key: `${name} ${selection.id}`,
    ask: async () => toWords(await (await loadNames()).nameSelection(selection, name)),
  };
}
