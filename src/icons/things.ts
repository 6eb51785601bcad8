/*
 * Builds the pictures of everyday objects and actions when the module loads. Options set the box
 * that the coordinates belong to, the default size and the default tint, and one or more shapes
 * follow them. Where box and size are equal, as with 16 and 16, one unit of the path is one unit
 * on the screen. A path therefore cannot move to another box without being scaled.
 */
import { colors } from '@/ui/tokens'
import { icon, line, muted, secondary, solid, tertiary } from './icon'

export const BackspaceIcon = icon({}, line('M9 5h9a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H9l-6-7zM12 9.5l5 5M17 9.5l-5 5'))

/**
 * The two bumps on the top edge are the binding rings. The five dots are holes, three in the upper
 * row and two in the lower.
 */
export const CalendarIcon = icon(
  { box: 16, size: 16, tint: tertiary },
  solid(
    'M4 2a1 1 0 0 1 2 0h4a1 1 0 0 1 2 0 2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM4 7a1 1 0 1 0 2 0 1 1 0 1 0-2 0zM7 7a1 1 0 1 0 2 0 1 1 0 1 0-2 0zM10 7a1 1 0 1 0 2 0 1 1 0 1 0-2 0zM4 10.5a1 1 0 1 0 2 0 1 1 0 1 0-2 0zM7 10.5a1 1 0 1 0 2 0 1 1 0 1 0-2 0z',
  ),
)

export const CameraIcon = icon({}, line('M3 10a3 3 0 0 1 3-3h1.5L9 5h6l1.5 2H18a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3zM9 13a3 3 0 1 1 6 0 3 3 0 1 1-6 0z'))

/**
 * The dial has its centre at 8 and a radius of 6.25, so it spans 1.75 to 14.25 and leaves room for
 * the stroke.
 */
export const ClockIcon = icon({ box: 16, size: 16, tint: secondary }, line('M1.75 8a6.25 6.25 0 1 1 12.5 0 6.25 6.25 0 1 1-12.5 0zM8 4.5V8l2.4 1.4', 1.5))

/**
 * Only the front sheet is a full outline. The back one is a corner that stops at 10, so no line
 * runs behind the front.
 */
export const CopyIcon = icon(
  { box: 16, size: 16 },
  line('M7.63 5.63h3.75a2 2 0 0 1 2 2v3.75a2 2 0 0 1-2 2h-3.75a2 2 0 0 1-2-2v-3.75a2 2 0 0 1 2-2zM2.625 10V4.625a2 2 0 0 1 2-2H10', 1.25),
)

/**
 * Closing the path draws the slanted edge from 19 9 to 13 3, and the next stroke adds the two
 * other sides of the folded corner.
 */
export const DocIcon = icon({}, line('M13 3H8a3 3 0 0 0-3 3v12a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3V9zM13 3v6h6M9 13h6M9 17h3'))

/**
 * An outlined envelope; the solid white one that alternates with `PhoneIcon` is the `EmailIcon` of
 * the onboarding set.
 */
export const EmailIcon = icon({}, line('M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-8a3 3 0 0 1 3-3zM4 7l8 6 8-6'))

export const FlashIcon = icon({}, line('M13 3 5 13h6l-1 8 8-10h-6z'))

export const GalleryIcon = icon({}, line('M7 3h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4h-10a4 4 0 0 1-4-4v-10a4 4 0 0 1 4-4zM21 15l-5-4-9.5 9.5M8.5 8.5v.01'))

/**
 * Sky and hill are separate shapes, and the slanting gap between them is the ridge. The sun is a
 * hole in the sky.
 */
export const GalleryFilledIcon = icon(
  {},
  solid(
    'M2 7a5 5 0 0 1 5-5h10a5 5 0 0 1 5 5v7.6l-5.2-3.9a1.7 1.7 0 0 0-2.1.1L3.5 20.5A5 5 0 0 1 2 17zM6.1 8a1.9 1.9 0 1 0 3.8 0 1.9 1.9 0 1 0-3.8 0zM5.3 21.7l10.5-9L22 17.3A5 5 0 0 1 17 22H7a5 5 0 0 1-1.7-.3z',
  ),
)

/**
 * The six teeth form one outline that mirrors about 12: the top edge at 3.23 answers the bottom
 * edge at 20.77. Moving one tooth means moving its opposite too.
 */
export const GearIcon = icon(
  {},
  line(
    'M9 12a3 3 0 1 1 6 0 3 3 0 1 1-6 0zM9.03 5.73A1.2 1.2 0 0 0 9.6 4.95L9.77 4.18A1.2 1.2 0 0 1 10.94 3.23L13.06 3.23A1.2 1.2 0 0 1 14.23 4.18L14.4 4.95A1.2 1.2 0 0 0 14.97 5.73L15.94 6.29A1.2 1.2 0 0 0 16.91 6.4L17.66 6.16A1.2 1.2 0 0 1 19.07 6.7L20.12 8.53A1.2 1.2 0 0 1 19.89 10.02L19.31 10.55A1.2 1.2 0 0 0 18.91 11.44L18.91 12.56A1.2 1.2 0 0 0 19.31 13.45L19.89 13.98A1.2 1.2 0 0 1 20.12 15.47L19.07 17.3A1.2 1.2 0 0 1 17.66 17.84L16.91 17.6A1.2 1.2 0 0 0 15.94 17.71L14.97 18.27A1.2 1.2 0 0 0 14.4 19.05L14.23 19.82A1.2 1.2 0 0 1 13.06 20.77L10.94 20.77A1.2 1.2 0 0 1 9.77 19.82L9.6 19.05A1.2 1.2 0 0 0 9.03 18.27L8.06 17.71A1.2 1.2 0 0 0 7.09 17.6L6.34 17.84A1.2 1.2 0 0 1 4.93 17.3L3.88 15.47A1.2 1.2 0 0 1 4.11 13.98L4.69 13.45A1.2 1.2 0 0 0 5.09 12.56L5.09 11.44A1.2 1.2 0 0 0 4.69 10.55L4.11 10.02A1.2 1.2 0 0 1 3.88 8.53L4.93 6.7A1.2 1.2 0 0 1 6.34 6.16L7.09 6.4A1.2 1.2 0 0 0 8.06 6.29z',
  ),
)

export const LanguageIcon = icon({}, line('M3 6h10M8 3v3M11 6c-.7 4-3.3 7-8 8.5M5 9c1 2.5 3 4.5 6 5.5M12 21l4.5-10L21 21M13.5 18h6'))

/**
 * The pin's head and the ring inside it share the centre 10 8.5, with radii 6.25 and 2.25.
 */
export const LocationPinIcon = icon(
  { box: 20, tint: secondary },
  line(
    'M16.25 8.5c0 4-3.5 7.2-5.4 8.9a1.25 1.25 0 0 1-1.7 0c-1.9-1.7-5.4-4.9-5.4-8.9a6.25 6.25 0 0 1 12.5 0zM7.75 8.5a2.25 2.25 0 1 1 4.5 0 2.25 2.25 0 1 1-4.5 0z',
    1.5,
  ),
)

/**
 * The frame has no right side, which lets the arrow leave through it.
 */
export const LogoutIcon = icon({}, line('M10 3H6a3 3 0 0 0-3 3v12a3 3 0 0 0 3 3h4M9 12h12M16 7l5 5-5 5'))

export const PencilIcon = icon({}, line('M4 20l1-4.5L16 4.5a2.1 2.1 0 0 1 3 0l.5.5a2.1 2.1 0 0 1 0 3L8.5 19zM13.5 7l3.5 3.5'))

/** Takes turns with a solid envelope on one button, so it has some weight too. */
export const PhoneIcon = icon(
  {},
  solid(
    'M8.4 2.4h7.2a3.6 3.6 0 0 1 3.6 3.6v12a3.6 3.6 0 0 1-3.6 3.6h-7.2a3.6 3.6 0 0 1-3.6-3.6v-12a3.6 3.6 0 0 1 3.6-3.6zM8.4 4.8a1.2 1.2 0 0 0-1.2 1.2v9.6a1.2 1.2 0 0 0 1.2 1.2h7.2a1.2 1.2 0 0 0 1.2-1.2v-9.6a1.2 1.2 0 0 0-1.2-1.2h-7.2zM10.8 18.6a.6 .6 0 0 0-.6 .6a.6 .6 0 0 0 .6 .6h2.4a.6 .6 0 0 0 .6-.6a.6 .6 0 0 0-.6-.6h-2.4z',
  ),
)

/**
 * Strokes and fills can be mixed in one icon: the three large squares are lines, and the small dot
 * at the lower right is a solid shape. Both take the same colour.
 */
export const QrCodeIcon = icon(
  { box: 20 },
  line(
    'M4 3h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zM13 3h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zM4 12h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zM12 12h1M17 12v1.5M12 15.5V17h1.5',
  ),
  solid('M15.67 16.5a.84 .84 0 1 1 1.67 0 .84 .84 0 1 1-1.67 0z'),
)

/**
 * The sweep flag of 1 bends the mouth downwards; with 0 the same arc would smile, as in
 * `FaceScanIcon`.
 */
export const SadIcon = icon({}, line('M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0zM9 9.5v.01M15 9.5v.01M8.5 16a4.5 4.5 0 0 1 7 0'))

/**
 * The top left corner is a shape of its own because it takes a second argument of 2.5, while the
 * other corners and the bar use the default.
 */
export const ScanIcon = icon(
  { box: 20 },
  line('M3.25 6.5V6A2.75 2.75 0 0 1 6 3.25h.5', 2.5),
  line('M13.5 3H14a3 3 0 0 1 3 3v.5M17 13.5v.5a3 3 0 0 1-3 3h-.5M6.5 17H6a3 3 0 0 1-3-3v-.5M6 10h8'),
)

/**
 * Made once for both search icons, so they cannot drift apart. The handle starts at 15 15, about
 * 7.07 from the centre of the lens, just touching its rim of radius 7.
 */
const magnifier = line('M3 10a7 7 0 1 1 14 0 7 7 0 1 1-14 0zM15 15l6 6')

/** The magnifier of every search field. */
export const SearchEmptyIcon = icon({ size: 24, tint: muted }, magnifier)

export const SearchIcon = icon({}, magnifier)

export const ShareIcon = icon({}, line('M12 15V3M7.5 7.5 12 3l4.5 4.5M5 12v6a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3v-6'))

/**
 * The top sheet is closed, while the two below show just their front edges, as if covered.
 */
export const StackIcon = icon({}, line('M12 3l9 5-9 5-9-5zM3 12.5l9 5 9-5M3 17l9 5 9-5'))

export const StudyIcon = icon({}, line('M12 4l9 5-9 5-9-5zM6.5 11.5V16c0 1.7 2.5 3 5.5 3s5.5-1.3 5.5-3v-4.5M21 9v6'))

export const SupportIcon = icon(
  {},
  line(
    'M3 15v-3a9 9 0 0 1 18 0v3M5 13a2 2 0 0 1 2 2v2a2 2 0 0 1-2 2a2 2 0 0 1-2-2v-2a2 2 0 0 1 2-2zM19 13a2 2 0 0 1 2 2v2a2 2 0 0 1-2 2a2 2 0 0 1-2-2v-2a2 2 0 0 1 2-2zM19 19c0 1.3-1.3 2-3 2h-3',
  ),
)

/**
 * The tint is a function, so the red is looked up when it is called and not when the module loads.
 * The sides lean inwards evenly, from 6 and 18 at the top to 6.8 and 17.2.
 */
export const TrashIcon = icon(
  { size: 24, tint: () => colors.accent.red },
  line('M4 7h16M9 7V5a2 2 0 0 1 2-2h2a2 2 0 0 1 2 2v2M6 7l.8 11.2A3 3 0 0 0 9.8 21h4.4a3 3 0 0 0 3-2.8L18 7M10 11v6M14 11v6'),
)

/**
 * The strap pieces begin at 5.8 and 18.2, exactly on the edges of the case; a taller or shorter
 * case needs them moved.
 */
export const WatchIcon = icon(
  {},
  line('M9 5.8h6a4 4 0 0 1 4 4v4.4a4 4 0 0 1-4 4h-6a4 4 0 0 1-4-4v-4.4a4 4 0 0 1 4-4zM8 5.8l.5-2.8h7l.5 2.8M8 18.2l.5 2.8h7l.5-2.8M12 9.5V12l2 1'),
)

/**
 * The lines of the globe are gaps between filled panels. The upper row ends at 6 and the middle
 * starts at 7, so a parallel is one unit thick. The onboarding set exports this same component.
 */
export const WorldGlobeIcon = icon(
  { box: 20 },
  solid(
    'M7.22 7H12.78A3 8 0 0 1 12.78 13H7.22A3 8 0 0 1 7.22 7zM7.4 6A3 8 0 0 1 10 2A3 8 0 0 1 12.6 6zM12.6 14A3 8 0 0 1 10 18A3 8 0 0 1 7.4 14zM13.85 7H17.42A8 8 0 0 1 17.42 13H13.85A4.1 8.8 0 0 0 13.85 7zM6.15 13H2.58A8 8 0 0 1 2.58 7H6.15A4.1 8.8 0 0 0 6.15 13zM11.93 2.24A8 8 0 0 1 16.93 6H13.65A4.1 8.8 0 0 0 11.93 2.24zM16.93 14A8 8 0 0 1 11.93 17.76A4.1 8.8 0 0 0 13.65 14zM8.07 17.76A8 8 0 0 1 3.07 14H6.35A4.1 8.8 0 0 0 8.07 17.76zM3.07 6A8 8 0 0 1 8.07 2.24A4.1 8.8 0 0 0 6.35 6z',
  ),
)

/**
 * The dots and the bar are holes in a solid card: four dots above, and below them a dot, a bar and
 * a dot. Drawing one in the direction of the card would fill it in.
 */
export const ZipAutofillEmptyIcon = icon(
  { box: 40, size: 40, tint: muted },
  solid(
    'M9 9h22a6 6 0 0 1 6 6v10a6 6 0 0 1-6 6h-22a6 6 0 0 1-6-6v-10a6 6 0 0 1 6-6zM9 17a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM15 17a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM21 17a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM27 17a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM9 24a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM18 22a2 2 0 0 0-2 2a2 2 0 0 0 2 2h4a2 2 0 0 0 2-2a2 2 0 0 0-2-2h-4zM27 24a2 2 0 1 0 4 0 2 2 0 1 0-4 0z',
  ),
)
