/*
 * Loads the last choice of region and company, lets the user change it, and hands the resulting
 * address to `onNavigate`. The choice is one state object; the selected region and whether the
 * choice is complete are derived from it at each render. The region list and the name field report
 * changes through `change`, while the button and the Enter key both end in `proceed`. The network
 * status comes from outside React, and decides on the message shown and on whether `proceed` goes
 * ahead.
 */
import { localize } from '@tovu/i18n';
import { type FormEvent, useRef, useState, useSyncExternalStore } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { DeviceConnectionStatus } from '../../../core/connection/DeviceConnectionStatus';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { UserConfig } from '../../../core/user/UserConfig';
import { Page } from '../landing/Page';
import { SIBLING_PRODUCT } from '../sibling/siblingProduct';
import { RegionList } from './RegionList';
import {
  getHomeAddress,
  loadChoice,
  type Region,
  type RegionChoice,
  storeChoice,
} from './regionChoice';
import { ShortNameTooltip } from './ShortNameTooltip';
import './RegionsPage.css';

const NAME_FIELD = 'company-shortname';

interface RegionsPageProps {
  userConfig?: UserConfig;
  /** "pending" if the phone has a network, but the service doesn't respond. */
  status?: string;
  /**
   * Receives the name as typed, blanks included. It's called without waiting for the choice to be
   * stored.
   */
  onNavigate: (address: string, companyName: string) => void;
}

/** Asks for the user's company and the region of its data center, and opens the company's site. */
export function RegionsPage({ userConfig, status, onNavigate }: RegionsPageProps) {
  // Stays `undefined` until the stored choice is loaded; the page shows that it's loading
  // meanwhile.
  const [choice, setChoice] = useState<RegionChoice>();
  const deviceStatus = useDeviceStatus();
  const nameField = useRef<HTMLInputElement>(null);
  useEffectOnce(() => {
    loadChoice(userConfig).then(setChoice);
    // Runs after the first render, so it reaches only images that are in the document while the
    // page is still loading.
    if (Device.hybrid && Device.ios) refreshBackgroundImages();
  });
  // Hooks have to stay above this return, since React expects the same hooks in each render.
  if (!choice) return <Page isLoading />;

  const { regions, selectedKey, companyName } = choice;
  // `undefined` if nothing is selected, or if the selected key isn't in the list.
  const region = regions.find(({ key }) => key === selectedKey);
  const isSibling = region?.value === SIBLING_PRODUCT.value;
  // The sibling product needs no company. For other regions a name of blanks counts as none: "  "
  // is trimmed to an empty text.
  const isComplete = isSibling || Boolean(region && companyName.trim());
  // Merges into the latest state rather than the rendered one, so two changes before the next
  // render are both kept. Before the choice is loaded there is nothing to merge into, and it stays
  // `undefined`.
  const change = (changes: Partial<RegionChoice>) =>
    setChoice((current) => current && { ...current, ...changes });

  const selectRegion = ({ key }: Region) => {
    change({ selectedKey: key });
    // After a tap, the user goes on with the company's name, and the phone opens its keyboard. Arrow keys go on
    // through the list of regions.
    const isByKey = document.activeElement?.matches(':focus-visible');
    // If a name is there already, nothing needs typing, and the focus stays on the region.
    if (!isByKey && !companyName) nameField.current?.focus();
  };
  // The form passes its event, whose default action would load the page anew; the button calls
  // this without one.
  const proceed = (event?: FormEvent) => {
    event?.preventDefault();
    // Enter arrives here even while the visible button is disabled, so completeness is checked
    // again. Any status other than "online" stops a company's site, "unknown" included, but the
    // sibling product opens without a network.
    if (!region || !isComplete || (deviceStatus !== 'online' && !isSibling)) return;
    const address = getHomeAddress(region, companyName);
    // Without a usable address nothing is stored, and the user stays on the page.
    if (!address) return;
    // Storing only serves the next visit, so a failure is logged and doesn't keep the user from
    // the site.
    storeChoice(region, companyName).catch(console.error);
    onNavigate(address, companyName);
  };
  // Puts the typed address into the list itself, matched by key, so it's still there after the
  // user has selected another region and come back.
  const changeAddress = (changed: Region) =>
    change({ regions: regions.map((other) => (other.key === changed.key ? changed : other)) });

  // The order matters: while the phone is offline, that message hides the one about the service.
  // Without a problem the value is `false`, and no message is rendered.
  const problem =
    (deviceStatus === 'offline' && localize('offline.error.noConnection')) ||
    (status === 'pending' && localize('offline.error.serverNotAvailable'));

  return (
    <Page message={localize('offline.region.welcome')}>
      <InlineMessages isIncludeMargin hasRoundedCorners>
        {problem && <InlineMessages.Error>{problem}</InlineMessages.Error>}
      </InlineMessages>
      <section className="region-selector">
        <h2 id="feature-title">{localize('offline.region.selectRegionTitle')}</h2>
        <form noValidate onSubmit={proceed}>
          <fieldset aria-labelledby="feature-title">
            <RegionList
              regions={regions}
              selectedRegion={region}
              regionPlaceholder={localize('offline.region.enterURL')}
              onRegionSelect={selectRegion}
              onRegionValueChange={changeAddress}
            />
          </fieldset>
          <ul>
            <li className="legacy-f-do-not-use company-shortname">
              <ShortNameLabel />
              <TextInput
                id={NAME_FIELD}
                inputRef={nameField}
                ariaLabel={localize('offline.region.companyShortname')}
                placeholder={localize('offline.region.companyShortname')}
                value={companyName}
                required
                disabled={isSibling}
                onChange={(name) => change({ companyName: name })}
              />
            </li>
            <li className="login-btn legacy-f-do-not-use nolabel-f">
              <StyledButton
                primary
                isFullWidth
                label={localize('offline.region.continue')}
                disabled={!isComplete}
                onClick={() => proceed()}
              />
              {/* `StyledButton` doesn't submit the form, so a hidden button makes the Enter key work. */}
              <button type="submit" hidden />
            </li>
          </ul>
        </form>
      </section>
    </Page>
  );
}

/** The label of the field for the company's short name, with an explanation of that name. */
const ShortNameLabel = () => (
  <ContextInfoWithTooltip
    iconType="info"
    text={
      <ShortNameTooltip
        shortNameTooltip={localize('offline.region.shortNameTooltip')}
        contactAdministrator={localize('offline.region.contactAdministrator')}
      />
    }
  >
    <label className="label fld-required" htmlFor={NAME_FIELD}>
      {localize('offline.region.companyShortname')}
    </label>
  </ContextInfoWithTooltip>
);

/** Web views of iPhones forget background images that are rendered while the splash screen is up. */
function refreshBackgroundImages() {
  for (const element of document.querySelectorAll<HTMLElement>('[data-fix-image]'))
    refresh(element);
}

/**
 * Empties the element's background, loads the image separately, and sets the background again once
 * it has loaded.
 */
function refresh(element: HTMLElement) {
  // The computed style also covers images from style sheets. It's read before the inline style
  // changes, because the old value is needed again in `onload`.
  const { backgroundImage } = getComputedStyle(element);
  // Takes the address out of the CSS value: `url("a.png")` gives `a.png`. The value `none` doesn't
  // match, so elements without an image are left alone.
  const address = /^url\(["']?(.*?)["']?\)$/.exec(backgroundImage)?.[1];
  if (!address) return;
  // Setting the value that is already in effect would change nothing, so it has to differ in
  // between.
  element.style.backgroundImage = 'url()';
  const image = new Image();
  image.onload = () => {
    element.style.backgroundImage = backgroundImage;
  };
  image.onerror = () => console.error('The background image could not be loaded', address);
  image.src = address;
}

/** The phone's network status. The component renders again when the status changes. */
const useDeviceStatus = () =>
  useSyncExternalStore(follow, () => DeviceConnectionStatus.currentStatus);

/**
 * Defined outside the component so that it's the same function in each render; React would
 * otherwise subscribe again every time.
 */
function follow(onChange: () => void) {
  const { callbacks } = DeviceConnectionStatus;
  DeviceConnectionStatus.statusChange(onChange);
  return () => {
    // Changes the shared array in place, and leaves the callbacks of others in it.
    callbacks.splice(callbacks.indexOf(onChange), 1);
  };
}
