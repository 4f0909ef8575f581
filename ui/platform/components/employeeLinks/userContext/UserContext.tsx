/*
 * Frames a card about one employee and shares with its parts whether new data is fading in. A
 * click in the carousel calls `onTriggerAnimation`, `Info` fades in while `isAnimating` is true,
 * and a timer ends that. The card doesn't know which employee is shown: its owner passes other
 * children after a step.
 */
import { type ReactNode, useState } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import type { ModifiersValue } from '../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { ModifiersValidator } from '../../../core/react/ModifiersValidator';
import { RichTextInfo } from './RichTextInfo';
import { UserContextState } from './UserContextState';
import {
  Carousel,
  CustomContent,
  Details,
  Heading,
  Info,
  PersonQuickLinks,
  Picture,
  PresetContent,
  UserTextInfo,
} from './userContextParts';
import './UserContext.css';

/** How long the next employee's data takes to fade in, in ms. */
const ANIMATION_TIME = 500;

const validator = new ModifiersValidator({
  'm-carousel-on-top': true,
  'm-small': true,
  'm-top': true,
  'm-vertical': true,
  'm-background-color': true,
});

interface UserContextProps {
  /** For the card: "m-carousel-on-top", "m-small", "m-top", "m-vertical", "m-background-color" */
  modifiers?: ModifiersValue;
  /** `UserContext.Carousel`, `UserContext.Heading` and the card's other parts. */
  children?: ReactNode;
}

/** A card about one employee, which can step through a list of employees. */
export function UserContext({ modifiers, children }: UserContextProps) {
  const [isAnimating, setIsAnimating] = useState(false);
  const { start } = useTimer();
  // The carousel calls this before the owner's callback, so the fade is already requested when the
  // next employee's data arrives.
  const onTriggerAnimation = () => {
    setIsAnimating(true);
    // Without this reset, `isAnimating` would stay true, and the next step would change no class,
    // so nothing would fade in again.
    start(() => setIsAnimating(false), ANIMATION_TIME);
  };
  return (
    <UserContextState value={{ isAnimating, onTriggerAnimation }}>
      <div
        className={classNames(
          'c-user-context',
          useBackgroundModifiers(),
          validator.getModifiers(modifiers),
        )}
      >
        {children}
      </div>
    </UserContextState>
  );
}

// With the parts as properties, a parent imports only `UserContext` and composes the card from
// `UserContext.Info` and the like.
UserContext.Carousel = Carousel;
UserContext.Heading = Heading;
UserContext.UserTextInfo = UserTextInfo;
UserContext.Picture = Picture;
UserContext.Info = Info;
UserContext.Details = Details;
UserContext.QuickLinks = PersonQuickLinks;
UserContext.RichTextInfo = RichTextInfo;
UserContext.CustomContent = CustomContent;
UserContext.PresetContent = PresetContent;
