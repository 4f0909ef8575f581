/** Import this file for elements that have a glyph's class. `Icon` imports it already. */
import 'virtual:glyphs.css';
import './Icon.css';
