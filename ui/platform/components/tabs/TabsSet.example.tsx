/*
 * Shows TabsSet with the settings of a report and with eight months in a box of at most 480 px. No
 * example passes onChange, as TabsSet keeps the chosen tab itself.
 */
import { StyledButton } from '../buttons/StyledButton';
import { Tab, TabsSet } from './TabsSet';

const tabs = [
  <Tab key="mail" id="mail" label="E-mail" trackingId="mail">
    <p>The report comes every Monday at 7:00.</p>
  </Tab>,
  <Tab
    key="people"
    id="people"
    label="People"
    trackingId="people"
    indicator="error"
    inlineMessages={[{ type: 'error', message: 'Choose at least one person.' }]}
  >
    <p>Nobody gets the report yet.</p>
  </Tab>,
  <Tab key="format" id="format" label="Format" trackingId="format">
    <p>A table, as a file</p>
  </Tab>,
];

export const Panels = () => <TabsSet>{tabs}</TabsSet>;

/**
 * People has the indicator and the message, so the error bar is visible at once, below the button
 * from navigation.
 */
export const WithAnError = () => (
  <TabsSet selectedTab="people" navigation={<StyledButton label="Add a report" />}>
    {tabs}
  </TabsSet>
);

export const Grey = () => <TabsSet modifiers="m-gray-tabs">{tabs}</TabsSet>;

const MONTHS = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August'];

/**
 * May comes fifth, so reveal has to scroll to it if the row is wider than the box.
 */
export const ManyTabs = () => (
  <div style={{ maxWidth: 480 }}>
    <TabsSet selectedTab="May">
      {MONTHS.map((month) => (
        <Tab key={month} id={month} label={month} trackingId={month}>
          The hours of {month}
        </Tab>
      ))}
    </TabsSet>
  </div>
);
