/*
 * Renders a popup on a pretended phone and scrolls its body down, up and to the end, to check when
 * the footer leaves the window and that it doesn't cover the last line.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { pretendDevice } from '../../../core/device/fakeShell';
import { LayoutScrollControllerClass } from './LayoutScrollController';

test('on a phone the footer of a popup makes room for the reader, and covers no text at the end', async () => {
  pretendDevice({ mobile: true, isMobileScreen: true });
  await page.viewport(360, 640);
  document.body.innerHTML =
    '<div id="_layout"><div id="_feature"></div><div id="_page-footer"></div></div>';
  new LayoutScrollControllerClass().start();
  await render(
    <PopupWrapper>
      <PopupWrapper.Header title="Travel policy" />
      <PopupWrapper.Body>
        <p style={{ height: 3000 }} />
        <p>The end</p>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label="Ask for another version" />
        <StyledButton label="Sign the travel policy" primary />
      </PopupWrapper.Footer>
    </PopupWrapper>,
  );
  const body = document.querySelector('.c-popup__body') as HTMLElement;
  // `NaN` doesn't equal 640, so a missing footer can't pass the first poll.
  const getTop = () =>
    document.querySelector('.c-popup__footer')?.getBoundingClientRect().top ?? Number.NaN;
  const edge = getTop();
  body.scrollTop = 500;
  // The window is 640 px high, so with its top at 640 the footer is completely below it.
  await expect.poll(getTop).toBe(640);
  body.scrollTop = 400;
  await expect.poll(getTop).toBe(edge);
  // The browser stops at the end of the body, where the footer shows although the move went down.
  body.scrollTop = 5000;
  await expect.poll(getTop).toBe(edge);
  const end = page.getByText('The end').element().getBoundingClientRect();
  expect(end.bottom).toBeLessThan(edge);
});
