import { loadPart } from '../../../../runtime/loaders/loadPart';
import type { PillQuestion, PillRow, PillSource } from '../../SelectorRow';
import { nameChosen, readAccounts, readOnlyAccount, readSelection } from './accountLists';

const toWords = (value: string) => ({
  value,
  icon: 'icon-team',
  trackingId: '61d4ce55-2388-4ada-ac73-34b3b1d5ee30',
});

/** Asked only by those pills that need it. */
const loadNames = () => loadPart(import('./askForPeople'));

/** Whom a report is about. There is no pill for everybody. */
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

/** What a view has stored lacks its counters, and one person is called by name. */
function askForSelection({ name, parameters }: PillSource): PillQuestion | undefined {
  const selection = readSelection(parameters);
  const { counters } = selection ?? {};
  if (!selection || (selection.pillLabel && counters && counters.total !== 1)) return undefined;
  return {
    key: `${name} ${selection.id}`,
    ask: async () => toWords(await (await loadNames()).nameSelection(selection, name)),
  };
}
