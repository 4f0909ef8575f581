/** Import this where an element of your own gets a glyph's class; `Icon` brings it along. */
import 'virtual:glyphs.css';
import './Icon.css';
