/*
 * Checks the higher-order components made by `wrapper`, both when they run and in their types:
 * which props win, where refs and statics end up, how names are built, and what callers still have
 * to pass.
 */
import { Component, createRef, memo, type Ref } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { wrapper } from './wrapper';

const withDarkness = wrapper('withDarkness', ({ level = 0 }: { level?: number }) => ({
  darkness: level > 5 ? 'night' : 'day',
}));

/**
 * A union, because removing `darkness` must keep both kinds apart. A plain `Omit` would keep just
 * the props they share and lose `phase`.
 */
type SkyProps = { darkness: string; ref?: Ref<HTMLParagraphElement> } & (
  | { kind: 'moon'; phase: string }
  | { kind: 'sun' }
);

function Sky({ darkness, ref, ...rest }: SkyProps) {
  return (
    <p ref={ref}>
      {darkness} {rest.kind === 'moon' && rest.phase}
    </p>
  );
}
Sky.SLOTS = ['header'];
const MemoisedSky = memo(Sky);
MemoisedSky.displayName = 'Sky';

class Planet extends Component<{ darkness: string; name: string }> {
  static MOONS = 1;
  getName = () => this.props.name;
  override render() {
    return this.props.darkness;
  }
}
class Giant extends Planet {
  static RINGS = 3;
}

test('the hook sees the props, and what it returns wins over them', async () => {
  const WrappedSky = withDarkness(Sky);
  const ref = createRef<HTMLParagraphElement>();
  // Spread below, since the wrapper's type has no `darkness` and would refuse it as an attribute.
  // Level 7 is above 5, so `night` replaces `twilight`.
  const given = { darkness: 'twilight' };
  const { container } = await render(
    <WrappedSky kind="moon" phase="full" level={7} ref={ref} {...given} />,
  );
  expect(container.textContent).toBe('night full');
  expect(ref.current).toBe(container.firstChild);
});

test('a class keeps its reference, its statics and those of its base', async () => {
  const WrappedGiant = withDarkness(Giant);
  const ref = createRef<Giant>();
  const { container } = await render(<WrappedGiant ref={ref} name="Saturn" />);
  expect(container.textContent).toBe('day');
  expect(ref.current?.getName()).toBe('Saturn');
  // `MOONS` is inherited from `Planet`, so it arrives only because `copyStatics` climbs to the
  // base class.
  expect([WrappedGiant.RINGS, WrappedGiant.MOONS]).toEqual([3, 1]);
});

test('wrappers of wrappers and of memoised components tell their names and statics', () => {
  expect(withDarkness(MemoisedSky).displayName).toBe('withDarkness(Sky)');
  const Twice = wrapper('withNothing', () => ({}))(withDarkness(Sky));
  expect(Twice.displayName).toBe('withNothing(withDarkness(Sky))');
  // The inner wrapper has its own copy of `SLOTS` by then, from which the outer one copies it.
  expect(Twice.SLOTS).toEqual(['header']);
});

test('callers are asked for the remaining props only', async () => {
  const WrappedSky = withDarkness(MemoisedSky);
  const { container } = await render(
    <>
      <WrappedSky kind="sun" />
      {/* @ts-expect-error: the wrapped component's type requires `phase` for a moon. */}
      <WrappedSky kind="moon" />
      {/* @ts-expect-error: the wrapped component has no prop `size`. */}
      <WrappedSky kind="sun" size={3} />
    </>,
  );
  // A missing phase renders nothing, which leaves the blank after each `day`.
  expect(container.textContent).toBe('day day day ');
});
