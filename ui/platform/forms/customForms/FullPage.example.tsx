/*
 * Lays out 300 fields as a table on one page and renders them in a preview that can be zoomed. The
 * form passes through `customForm` first, which turns it into the form that the preview takes. A
 * measurement registered on `window` pinches the page and reports the median and the slowest time.
 */
import { CustomFormModel } from './CustomFormModel';
import { PreviewContainer } from './PreviewContainer';
import { pinch } from './pinch.example';

/**
 * Six columns, 140 px apart, and 50 rows, 24 px apart. The last field (`id` 299) is at x = 20 + 5
 * * 140 = 720 and y = 20 + 49 * 24 = 1196, so it still ends inside the page of 860 × 1240.
 */
const [page] = CustomFormModel.customForm(undefined, {
  id: 1,
  pages: [
    {
      number: 1,
      fields: Array.from({ length: 300 }, (_, id) => ({
        id,
        type: 'CHAR',
        label: `Crane ${id + 1}`,
        value: `${20 + (id % 40)} t`,
        label_size: { width: 70, height: 20 },
        size: { width: 60, height: 20 },
        position: { x: 20 + (id % 6) * 140, y: 20 + Math.floor(id / 6) * 24 },
        _access: { edit: true },
      })),
    },
  ],
}).pages;

export const ThreeHundredFields = () => (
  <PreviewContainer
    fields={page?.fields}
    size={{ width: 860, height: 1240 }}
    onFiledClick={() => {}}
  />
);

// `npm run bench` measures how long zooming a form's page with two fingers takes.
Object.assign(window, {
  measurements: {
    'A pinch step over 300 fields': () => {
      const { median, slowest } = pinch(100, 340);
      return `${median.toFixed(1)} ms, ${slowest.toFixed(1)} ms the slowest`;
    },
  },
});
