/*
 * Shows the two search inputs with sample data. The first example searches at each `onSearch` call
 * and keeps the resulting suggestion groups in state, while the second only stores the text it is
 * given and prints it below the inputs.
 */
import { useState } from 'react';
import { RealTimeSearchInput } from './search/RealTimeSearchInput';
import { SearchInput } from './search/SearchInput';
import type { SuggestionGroup } from './search/searchSuggestion';

const PEOPLE = [
  ['Novák, Amélie', 'Shift lead, Warehouse 4'],
  ['Ødegård, Bram', 'Forklift driver, Warehouse 4'],
  ['Pătrașcu, Ioana', 'Picker, Warehouse 4'],
  ['Quintero, Lía', 'Receptionist, Front desk'],
  ['Şahin, Deniz', 'Receptionist, Front desk'],
] as const;
const PAGES = ['Timesheet', 'Time off', 'Schedule', 'Pay statements'];

/**
 * Matches names without regard to case, and leaves out a group without hits. "time" finds no
 * person but Timesheet and Time off, so one group with three items comes back, "Show all results"
 * included. An empty text is part of every name and finds everything.
 */
function find(text: string): SuggestionGroup[] {
  const isFound = (name: string) => name.toLowerCase().includes(text.toLowerCase());
  const people = PEOPLE.filter(([name]) => isFound(name));
  const pages = PAGES.filter(isFound);
  const groups: SuggestionGroup[] = [];
  if (people.length) {
    // The name doubles as the id, so names within a group must differ.
    const items = people.map(([label, subLabel]) => ({ id: label, label, subLabel }));
    groups.push({ id: 'people', label: 'People', items });
  }
  if (pages.length) {
    const items = pages.map((label) => ({ id: label, label }));
    const all = { id: 'all', label: 'Show all results', isViewAll: true };
    groups.push({ id: 'pages', label: 'Pages', items: [...items, all] });
  }
  return groups;
}

export function WhileTyping() {
  // The initial search for an empty text fills the list with all people and pages before anything
  // is typed.
  const [suggestions, setSuggestions] = useState(() => find(''));
  const [chosen, setChosen] = useState('');
  return (
    <div style={{ display: 'grid', gap: 12 }}>
      <RealTimeSearchInput
        placeholder="Search people and pages"
        value={chosen}
        suggestions={suggestions}
        onSearch={(text) => setSuggestions(find(text))}
        onSuggestionClick={({ label }) => setChosen(label)}
      />
      <RealTimeSearchInput value="Amélie" modifiers="m-large-size" />
      <RealTimeSearchInput placeholder="Search" disabled />
    </div>
  );
}

export function OnRequest() {
  const [found, setFound] = useState('');
  return (
    <div style={{ display: 'grid', gap: 12 }}>
      <SearchInput placeholder="Search in help" onSearch={setFound} ariaLabel="Search in help" />
      <SearchInput value="overtime" onSearch={setFound} ariaLabel="Search in rules" />
      <SearchInput placeholder="Search" disabled onSearch={setFound} ariaLabel="Search" />
      {found && <span>Looking for “{found}”</span>}
    </div>
  );
}
