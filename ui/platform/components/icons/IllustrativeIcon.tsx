/*
 * Renders an illustration by name from a set of drawings that is loaded on demand. All icons share
 * one store: the first to subscribe starts the loading, and when the drawings arrive, every
 * mounted icon renders again and swaps its plain disc for its drawing.
 */
import { useStore } from '@nanostores/react';
import { atom, onMount } from 'nanostores';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { loadPart } from '../../runtime/loaders/loadPart';
import { illustration } from './illustrations/illustration';
import { type IllustrationName, illustrationNames } from './illustrations/illustrationNames';
import './IllustrativeIcon.css';

interface IllustrativeIconProps {
  /** One of `IllustrativeIcon.NAMES`. */
  iconName: IllustrationName;
  modifiers?: ModifiersValue;
}

const validator = new ModifiersValidator({
  'm-gray': true,
  'm-done-status': true,
  'm-warning-status': true,
  'm-error-status': true,
});

/**
 * Known without the drawings, so a wrong name can be told from a drawing that isn't loaded yet.
 */
const names = new Set<string>(Object.values(illustrationNames));
const EmptyDisc = illustration('empty-disc');

/**
 * A type only, which leaves the dynamic import below as the one that loads the drawings.
 */
type Drawings = typeof import('./illustrations/drawings').drawings;

const $drawings = atom<Drawings | undefined>(undefined);
// Runs when the store gets its first listener, so importing this component doesn't load the
// drawings.
onMount($drawings, () => {
  // If the illustrations can't be loaded, icons stay plain discs. The next icon to mount tries again.
  loadPart(import('./illustrations/drawings')).then(
    (module) => $drawings.set(module.drawings),
    () => {},
  );
});

/** A drawing for empty states, confirmations and tiles; `--illustration-size` sets its width. */
export function IllustrativeIcon({ iconName, modifiers }: IllustrativeIconProps) {
  const drawings = useStore($drawings);
  const backgroundModifiers = useBackgroundModifiers();
  // Without this check, an unknown name would show the plain disc for good.
  if (!names.has(iconName)) throw new Error(`There is no icon for ${iconName}`);
  const Drawing = drawings?.[iconName] ?? EmptyDisc;
  return (
    <i
      className={joinClassNames(
        validator.getModifiers(modifiers),
        'c-illustrative-icon',
        backgroundModifiers,
      )}
    >
      <Drawing />
    </i>
  );
}
IllustrativeIcon.NAMES = illustrationNames;
