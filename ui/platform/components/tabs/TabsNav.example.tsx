/*
 * Shows TabsNav with the same five items in free width and in a box of 240 px, with the chosen id
 * kept in state.
 */
import { useState } from 'react';
import { TabsNav } from './TabsNav';

const items = ['Employees', 'Cost centers', 'Groups', 'Saved lists', 'By manager'].map((label) => ({
  id: label,
  label,
}));

const Navigation = () => {
  const [chosen, setChosen] = useState('Groups');
  return <TabsNav items={items} selectedItemId={chosen} onNavigate={setChosen} />;
};

export const InOneRow = () => <Navigation />;

export const WithoutRoom = () => (
  <div style={{ width: 240 }}>
    <Navigation />
  </div>
);
