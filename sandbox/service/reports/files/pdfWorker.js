/*
 * Creates one PDF in a worker thread: it sets up fonts, table lines and access rules, builds the
 * document from `workerData`, and posts the finished buffer to the parent thread. The setup has to
 * come before `createPdf`, which relies on it.
 */
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { parentPort, workerData } from 'node:worker_threads';
import pdfmake from 'pdfmake';

// This file is plain JavaScript, since a worker may not be able to load anything else.
const { resolve } = createRequire(import.meta.url);
const findFile = (name, path) => join(dirname(resolve(`${name}/package.json`)), path);
const inRoboto = (style) => findFile('pdfmake', `fonts/Roboto/Roboto-${style}.ttf`);
const inNoto = (script, part, weight) =>
  findFile(
    `@fontsource/noto-sans-${script}`,
    `files/noto-sans-${script}-${part}-${weight}-normal.woff`,
  );
const describeNoto = (script, part) => ({
  normal: inNoto(script, part, 400),
  bold: inNoto(script, part, 700),
});

pdfmake.setFonts({
  Roboto: { normal: inRoboto('Regular'), bold: inRoboto('Medium') },
  Arabic: describeNoto('arabic', 'arabic'),
  Chinese: describeNoto('sc', 'chinese-simplified'),
});
pdfmake.setTableLayouts({
  rows: {
    hLineWidth: (line, { table }) => (line === table.headerRows && line > 0 ? 1 : 0.5),
    hLineColor: (line, { table }) => (line === table.headerRows ? '#16252b' : '#c3ced3'),
    vLineWidth: () => 0,
    paddingLeft: () => 4,
    paddingRight: () => 4,
  },
});
pdfmake.setUrlAccessPolicy(() => false);
/**
 * Only the folders of these paths are kept, so 'x' needn't be part of a real file name.
 */
const fonts = [inRoboto('Regular'), inNoto('sc', 'x', 400), inNoto('arabic', 'x', 400)].map(
  dirname,
);
// Allows files directly in these folders, not in subfolders. A font from another package needs its
// folder in `fonts` too.
pdfmake.setLocalAccessPolicy((path) => fonts.includes(dirname(path)));

const { definition, head } = workerData;
const document = {
  ...definition,
  ...(head && {
    header: {
      margin: [head.side, 20, head.side, 0],
      columns: [
        { text: head.title, fontSize: 12, bold: true },
        { text: head.note, alignment: 'right' },
      ],
    },
    footer: (page, count) => ({ text: `${page} / ${count}`, alignment: 'center' }),
  }),
};
parentPort.postMessage(await pdfmake.createPdf(document).getBuffer());
