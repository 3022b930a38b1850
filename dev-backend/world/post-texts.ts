/** The texts of posts: the key of the channel, the title, the text, and the names of the pictures in `media/posts/`. */
export type Row = [channel: string, title: string, text: string, ...pictures: string[]];

/**
 * One long text for two rows: the mountain post in `images` and the journal in `texts`, so a
 * change here shows in both. The pieces are joined without a separator, which is why each one
 * except the last ends with a space. The result is a single paragraph with no line breaks.
 */
const long =
  'We set off before sunrise, with tea in a flask and far too many bags. The first hour nobody spoke. Then the fog ' +
  'lifted, the valley opened below the tracks, and suddenly everyone on the train was standing at the windows. ' +
  'If you only have one day, get off at the third stop: the path begins behind the station, it is marked in white, ' +
  'and the climb takes ninety minutes at an easy pace. Bring water. There is a small kitchen at the top that opens ' +
  'when its owner feels like it, and her lentils are worth the trip alone.';

/**
 * The first row has a special role: `publish` compares each draft's row with `images[0]` and gives
 * the match `pinnedID` instead of a hashed id. Putting another row first therefore moves the pin
 * to that post. The comparison is by identity, so a copy of the row with equal strings would not
 * match, and the home screen would find no post under the pinned id.
 */
export const images: Row[] = [
  ['charity', '1,200 meals in one evening', 'Thank you to every single volunteer who came.', 'food-drive'],
  ['cooking', 'Sunday pasta', 'Garlic, lemon, a handful of parsley. That’s it.', 'pasta-dinner'],
  ['travel', 'The slow way over the mountains', long, 'train-journey'],
  ['fashion-store', 'Red is back', 'The new season has landed in all sizes.', 'market-street'],
  ['cricket', 'کیا شام تھی!', 'لاہور میں آخری اوور تک مقابلہ۔ آپ کہاں تھے؟', 'cricket-stadium'],
  ['pets', 'Do not disturb', '', 'cat-on-sofa'],
  ['cooking', 'Breakfast for eight', 'Who is joining us next Saturday?', 'breakfast-table'],
  ['mosque', 'Evening at the courtyard', 'The new lights are finally up, alhamdulillah.', 'mosque-evening'],
  ['fashion-store', 'Street style, spotted today', 'Tag us in your pictures and win a pair.', 'city-night'],
  ['education', 'Congratulations, class of this year', 'Caps off to 412 graduates!', 'graduation'],
  ['cooking', 'Torta de cumpleaños', 'Tres pisos, dos horas y muchísimo chocolate.', 'birthday-cake'],
  ['fitness', 'Leg day', 'No excuses. Well, one: cake.', 'gym-workout'],
  ['electronics-store', 'Shot on a phone', 'Night mode of the new model, no editing.', 'city-night'],
  ['news', 'Bridge reopens after eleven months', 'Traffic flows again since six o’clock.', 'news-studio'],
];

/**
 * Row lengths differ on purpose of range: from a single picture up to seven, in the order of the
 * gallery. That place matters later, because `pictureState` takes the last digit of a picture's
 * identifier as an index into `commentCounts`. Digits 0, 1 and 2 give 3, 40 and 0 comments, and
 * any higher digit falls back to 1, so the seven pictures of the derby get 3, 40, 0, 1, 1, 1 and
 * 1.
 */
export const galleries: Row[] = [
  ['travel', 'Five days, four landscapes', '', 'mountain-lake', 'desert-dunes', 'beach-sunset', 'forest-path'],
  ['cooking', 'Our supper club in pictures', 'Photos: Emma', 'pasta-dinner', 'breakfast-table', 'birthday-cake'],
  ['charity', 'Planting day', '300 saplings along the canal in Lahore.', 'tree-planting', 'family-picnic'],
  ['fashion-store', 'Lookbook: weekend', 'Swipe for all looks.', 'market-street'],
  [
    'football',
    'Derby day',
    'Mud, goals, oranges at half time.',
    'football-match',
    'breakfast-table',
    'family-picnic',
    'tree-planting',
    'forest-path',
    'city-night',
    'concert',
  ],
];

/**
 * The number of video posts matters for the favourites in `posts.ts`. The loop there takes every
 * second post of type `Video`, beginning with the second, and stops after five. With fewer than
 * ten such posts, the settled member would have fewer than five favourite videos.
 */
export const videos: Row[] = [
  ['cooking', 'One-pot biryani in 30 minutes', 'The full recipe is in the description of the channel.', 'pasta-dinner'],
  ['cricket', 'Ten overs that changed the final', 'Our analyst goes through them ball by ball.', 'cricket-stadium'],
  ['music', 'Rooftop session: Raag Yaman', 'Recorded in one take at sunset.', 'concert'],
  ['technology', 'Build your first robot: a workshop for complete beginners, part 1 of 6', '', 'class-room'],
  ['cooking', 'Knife skills', 'Curl your fingers!', 'breakfast-table'],
  ['travel', 'Kapadokya’da gün doğumu', 'Balonlar, sessizlik ve sıcak çay.', 'hot-air-balloons'],
  ['fitness', 'Morning mobility', 'Follow along, no equipment needed.', 'gym-workout'],
  ['comedy', 'My mother discovers voice messages', 'Seven minutes each. SEVEN.', 'concert'],
  ['fashion-store', 'How our sneakers are made', 'A visit to the workshop.', 'market-street'],
  ['news', 'The evening bulletin', 'Weather, roads and the council vote.', 'news-studio'],
  ['cooking', 'Chai, properly', 'Milk first or water first? We settle it.', 'family-picnic'],
  ['kids', 'The lion who could not roar', 'A story for everyone under six.', 'forest-path'],
  ['electronics-store', 'Unboxing: the quiet headphones', 'We tried them on the loudest bus in town.', 'city-night'],
  ['gardening', 'Tomaten auf dem Balkon', 'So klappt es auch im fünften Stock.', 'tree-planting'],
];

/** Texts with a colour. Some have a picture in the background. */
export const texts: Row[] = [
  ['comedy', '', 'My alarm and I are no longer on speaking terms.'],
  ['mosque', 'Friday prayer', 'This week at 1:30 pm. Please park behind the school.', 'mosque-evening'],
  ['education', 'Exam tip', 'Teach it to someone else. If you get stuck, that’s the page to read again.'],
  ['cooking', 'Quick question', 'Coriander: yes or no?'],
  ['fashion-store', 'Open late', 'We are open until 11 pm all week.', 'city-night'],
  ['radio', 'آج رات', 'رات نو بجے: پرانے گیت، نئی باتیں۔ آپ کی فرمائش کا انتظار رہے گا۔', 'concert'],
  ['travel', 'Journal', long],
  ['cricket', '', 'Whoever says “it’s only a game” has never lost a final by one run.'],
];

/**
 * A row has no start time, and nothing here says whether an event has begun: `eventIn` works that
 * out from `startTime` at each read. The texts name no calendar date either, so they don't age. As
 * with videos, favourites come from every second post, so four favourite events need at least
 * eight posts of type `Event`.
 */
export const events: Row[] = [
  ['music', 'Qawwali night under the stars', 'Bring a blanket. Doors open an hour before.', 'concert'],
  ['technology', 'Meetup: small models, big ideas', 'Three short talks and a long break.', 'class-room'],
  ['cooking', 'Live cook-along: three curries', 'Shopping list in the comments.', 'pasta-dinner'],
  ['football', 'Sunday League cup final', 'Free entry, tea and samosas at the stand.', 'football-match'],
  ['church', 'Parish picnic', 'Everybody brings something to share.', 'family-picnic'],
  ['cricket', 'Open nets for beginners', 'Bats and pads are there, bring water.', 'cricket-stadium'],
];

/** One is about to start, the other one to end. */
export const nearEvents: Row[] = [
  ['music', 'Lunch break concert', 'Half an hour on the roof, streamed from the first note.', 'concert'],
  ['travel', 'Sunset walk, streamed live', 'We are nearly at the top.', 'mountain-lake'],
];

/**
 * Numbers in these texts are plain words and set no goal. `publish` looks at `fundraiseGoal` of
 * the draft's event, or `isSupportEnabled` of its announcement, and only then starts the post with
 * four donations: 500 + 1500 + 250 + 10,000 = 12,250.
 */
export const campaigns: Row[] = [
  [
    'charity',
    'School bags for 500 children',
    'Books, pencils and a lunch box for each child in the schools around Lahore.',
    'class-room',
  ],
  ['charity', 'A thousand trees before summer', 'One tree costs less than a cup of coffee in Lahore.', 'tree-planting'],
  ['mosque', 'New carpets for the prayer hall', 'The old ones have served for twenty years.', 'mosque-evening'],
];

/**
 * The channel key does more than name the author: `publish` copies the category and, for most
 * posts, the tags from that channel. Changing a key thus also changes under which category filter
 * `isAbout` lets the post through. An empty text, as for the yoga teacher, is stored as it is.
 */
export const jobs: Row[] = [
  [
    'technology',
    'Junior web developer',
    'Your first real project, with people who have time for questions.',
    'class-room',
  ],
  ['news', 'Night editor', 'Four evenings a week.', 'news-studio'],
  ['education', 'Mathematics tutor (part-time)', 'Grades 8 to 10, in Lahore or online.', 'graduation'],
  ['charity', 'Volunteer coordinator', 'You like lists, phones and people.', 'food-drive'],
  ['fitness', 'Yoga teacher', '', 'gym-workout'],
  ['cooking', 'Assistant in our test kitchen', 'You cook, we film, everybody eats.', 'breakfast-table'],
];

/** The title names the person. */
export const announcements: Row[] = [
  ['mosque', 'Haji Abdul Rehman', 'With great sadness we announce that he passed away this morning.', 'mosque-evening'],
  ['church', 'Clara and Benjamin', 'They are getting married in Lahore, and you are all invited!', 'wedding'],
  ['charity', 'Little Ayaan needs an operation', 'Every amount brings him closer to it.', 'family-picnic'],
  ['education', 'Professor Nighat Sultana', '', 'graduation'],
  ['cricket', 'A new captain', 'Faisal leads the Lahore team from Sunday on. Welcome!', 'cricket-stadium'],
];

/** The first posts of their channels. */
export const firstAnnouncements: Row[] = [
  ['cooking', 'Saima’s new kitchen', 'From Monday on we cook in Gulberg. Come and see it!', 'breakfast-table'],
];
/**
 * Being a list of its own, this one does not touch the pin: its first row is not `images[0]`, so
 * it gets a hashed id like other posts. Merged into the front of `images`, it would take over the
 * pinned id.
 */
export const firstImages: Row[] = [
  ['poll', 'The ten finalists', 'Read their stories, then give your vote.', 'graduation'],
  ['poll', 'Last year’s winner', 'She still teaches every morning.', 'class-room'],
];

/**
 * A title here can act as a key. `relationalRow` compares the title of a post with `lostSale` and,
 * if they are equal, writes the string `null` into `json` instead of the serialised post. Keep the
 * two in step when renaming a sale.
 */
export const sales: Row[] = [
  ['fashion-store', 'New season, live from the shop', 'Ask for your size in the chat.', 'market-street'],
  ['electronics-store', 'Tech Tuesday', 'Twenty gadgets, twenty minutes.', 'city-night'],
  ['beauty-store', 'Skin care for dry weather', 'With samples for the first fifty viewers.', 'wedding'],
  ['fashion-store', 'Last pairs', 'When they are gone, they are gone.', 'city-night'],
  ['jewellery-store', 'Bridal evening', 'Our goldsmith shows the new sets.', 'wedding'],
  ['fashion-store', 'Kids’ shoes special', 'Measure their feet before we start!', 'family-picnic'],
];

/**
 * Each text is empty, but the empty string must stay: it holds the third place, so that the
 * picture comes fourth. Without it, the picture's name would become the text of the post, and the
 * type check would not notice, since both are strings.
 */
export const sessions: Row[] = [
  ['fashion-store', 'Sneaker drop: be quick', '', 'market-street'],
  ['cricket', 'Watch along: the second innings', '', 'cricket-stadium'],
  ['cooking', 'What’s for dinner?', '', 'pasta-dinner'],
  ['electronics-store', 'Your questions about headphones', '', 'city-night'],
  ['charity', 'Live from the food drive', '', 'food-drive'],
  ['music', 'Sound check', '', 'concert'],
  ['beauty-store', 'Ten minutes for your skin', '', 'wedding'],
  ['education', 'Quiz night: the capitals', '', 'city-night'],
];

/**
 * `firstComments` picks a text with the index `seed + at * 5`, and the writer separately, so any
 * member may end up with any line. With seed 7 the indexes are 7, 12, 17 and so on, soon past the
 * last one, 11. A post with 40 comments has to repeat some of these twelve texts.
 */
export const comments = [
  'Love this!',
  'ماشاءاللہ، بہت خوب',
  'Where can I find the address?',
  '😂😂😂',
  'I was there and it was even better than it looks here. Thank you to everyone who organised it, see you next time!',
  '¡Qué maravilla!',
  'First!',
  'Is this also possible on a Sunday?',
  'Harika olmuş, ellerinize sağlık.',
  'My grandmother used to do exactly this.',
  'Not convinced, to be honest.',
  'Sending this to my brother 👍',
];
