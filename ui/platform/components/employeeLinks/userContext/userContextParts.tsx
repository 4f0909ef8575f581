/*
 * Provides the parts from which a parent composes an employee card. `Carousel` and `Info` also
 * read the card's state: the one starts the fade, the other shows it. Outside of a card that state
 * is null, and both still render, but without a fade. Modifiers go through a validator that lists
 * the names meant for the part.
 */
import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import type { ModifiersValue } from '../../../core/react/classNames';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { ObjectScrollerCarouselView } from '../../objectScroller/ObjectScrollerCarouselView';
import { UserPicture } from '../../people/UserPicture';
import type { UserPictureSize } from '../../people/userPictureConstants';
import { QuickLinks, type QuickLinksProps } from '../QuickLinks';
import { useUserContext } from './UserContextState';

/**
 * Turns plain names into the record that `ModifiersValidator` takes: `allow('m-small')` passes `{
 * 'm-small': true }`.
 */
const allow = (...names: string[]) =>
  new ModifiersValidator(Object.fromEntries(names.map((name) => [name, true])));

/**
 * Shared by headings and preset content, so a size added here is allowed for both.
 */
const SIZES = ['m-3x-small', 'm-2x-small', 'm-x-small', 'm-small', 'm-medium', 'm-large'];
const carouselValidator = allow('m-right-offset');
const headingValidator = allow(...SIZES);
const contentValidator = allow(
  'm-4x-small',
  ...SIZES,
  'm-x-large',
  'm-2x-large',
  'm-3x-large',
  'm-4x-large',
);

interface WithChildren {
  children?: ReactNode;
}

/**
 * Leaves out what `Carousel` sets itself, such as `isCompact`, `isAnimate` and the tracking ids,
 * so that a parent can't pass them.
 */
interface CarouselProps
  extends Pick<
    ComponentProps<typeof ObjectScrollerCarouselView>,
    | 'onNextObject'
    | 'onPreviousObject'
    | 'hasNextObject'
    | 'hasPreviousObject'
    | 'objectsAmount'
    | 'currentObjectNumber'
    | 'nextAriaLabel'
    | 'prevAriaLabel'
  > {
  /** "m-right-offset" adds space after the buttons. */
  modifiers?: ModifiersValue;
}

/** The buttons to the previous and next employee, whose data the callbacks have to put into the card. */
export function Carousel({ modifiers, onNextObject, onPreviousObject, ...props }: CarouselProps) {
  const card = useUserContext();
  // Wraps a callback so that a click starts the fade and then takes the step. If the callback sets
  // state right away, React renders both changes together, and the new data appears with the fade
  // already on. A missing callback is skipped, but the fade still runs.
  const animate = (step?: () => void) => () => {
    card?.onTriggerAnimation();
    step?.();
  };
  return (
    <div
      className={classNames('c-user-context__carousel', carouselValidator.getModifiers(modifiers))}
    >
      <ObjectScrollerCarouselView
        {...props}
        isCompact
        isAnimate={card?.isAnimating}
        prevTrackingId="userContext_previous"
        nextTrackingId="userContext_next"
        onNextObject={animate(onNextObject)}
        onPreviousObject={animate(onPreviousObject)}
      />
    </div>
  );
}
Carousel.displayName = 'UserContext.Carousel';

interface HeadingProps {
  text?: string;
  /** 2 to 6, for `h2` to `h6`. With any other value, the text is no heading. */
  level?: string | number;
  /**
   * If `isSafeAddress` rejects the address, the link is rendered without `href`: the text stays
   * visible but leads nowhere.
   */
  linkAddress?: string;
  /** The size of the heading's text, from "m-3x-small" to "m-large". */
  modifiers?: ModifiersValue;
}

export function Heading({ text, level, linkAddress, modifiers }: HeadingProps) {
  if (!text) return null;
  // `Number` makes 3 and "3" equal. A missing level becomes NaN, which has no entry, so the text
  // is put into a `div`.
  const Element = HEADINGS[Number(level)] ?? 'div';
  return (
    <Element
      className={classNames(headingValidator.getModifiers(modifiers), 'c-user-context__heading')}
    >
      {linkAddress ? (
        <a
          className="c-user-context__heading-link"
          href={isSafeAddress(linkAddress) ? linkAddress : undefined}
        >
          {text}
        </a>
      ) : (
        text
      )}
    </Element>
  );
}
Heading.displayName = 'UserContextHeading';

/**
 * Stands below `Heading`, which works because it is read only on rendering, after the module has
 * been evaluated. Level 1 has no entry, so it gives a `div`, too.
 */
const HEADINGS: Partial<Record<number, 'h2' | 'h3' | 'h4' | 'h5' | 'h6'>> = {
  2: 'h2',
  3: 'h3',
  4: 'h4',
  5: 'h5',
  6: 'h6',
};

/**
 * Renders no element for a missing or empty text, as `Heading` does.
 */
export const UserTextInfo = ({ text }: { text?: string }) =>
  text ? <div className="c-user-context__user-text-info">{text}</div> : null;
UserTextInfo.displayName = 'UserContextUserTextInfo';

interface PictureProps {
  fullName?: string;
  firstName?: string;
  lastName?: string;
  photoHref?: string;
  abbr?: string;
  accountId?: string | number;
  size?: UserPictureSize;
}

/**
 * Translates the card's prop names into those of `UserPicture`, some of which are in snake case.
 */
export const Picture = ({
  fullName,
  firstName,
  lastName,
  photoHref,
  abbr,
  accountId,
  size = UserPicture.SIZES.MEDIUM,
}: PictureProps) => (
  <div className="c-user-context__picture">
    <UserPicture
      full_name={fullName}
      first_name={firstName}
      last_name={lastName}
      photo_href={photoHref}
      abbr={abbr}
      accountId={accountId}
      size={size}
    />
  </div>
);
Picture.displayName = 'UserContext.Picture';

/** Content of an employee card that fades in when the card shows another employee. */
export const Info = ({ children }: WithChildren) => (
  <div className={classNames('c-user-context__info', useUserContext()?.isAnimating && 'm-fade-in')}>
    {children}
  </div>
);
Info.displayName = 'UserContextInfo';

export const Details = ({ children }: WithChildren) => (
  <div className="c-user-context__details">{children}</div>
);
Details.displayName = 'UserContextDetails';

/**
 * `className` is taken out of the props and added to the two fixed classes, so that a parent's
 * class extends the compact look and doesn't replace it.
 */
export const PersonQuickLinks = ({
  className,
  ...props
}: Omit<QuickLinksProps, 'isDisabled' | 'trackingId' | 'attrs'>) => (
  <div className="c-user-context__quickLinks">
    <QuickLinks {...props} className={classNames('m-compact', 'm-big-icon', className)} />
  </div>
);
PersonQuickLinks.displayName = 'UserContext.QuickLinks';

export const CustomContent = ({ children }: WithChildren) => (
  <div className="c-user-context__custom-content">{children}</div>
);
CustomContent.displayName = 'UserContextCustomContent';

/** Content of an employee card, whose width is set by a modifier, "m-4x-small" to "m-4x-large". */
export const PresetContent = ({
  modifiers,
  children,
}: WithChildren & { modifiers?: ModifiersValue }) => (
  <div
    className={classNames(
      contentValidator.getModifiers(modifiers),
      'c-user-context__preset-content',
    )}
  >
    {children}
  </div>
);
PresetContent.displayName = 'UserContextPresetContent';
