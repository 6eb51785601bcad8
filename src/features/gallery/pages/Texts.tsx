/*
 * Draws the typography styles and the components built on text: headings, paragraphs, page
 * headings, empty states and the failure view. Nothing here has state, and the actions do nothing.
 * The samples mix Latin and Greek, so a font that lacks one of the scripts or cuts off accents
 * shows up. Long texts try the limits: one is held to two lines, another may shrink to half its
 * size to stay on one.
 */
import { EmptyState, Button, H1, PageHeading, Paragraph, Text } from '@/ui'
import { Failure } from '@/ui/failure/Failure'
import { typographyStyles, type TypographyStyleName } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

/**
 * The samples after the styles are written out by hand, so a new text component has to be added
 * here to appear.
 */
export default function Texts() {
  // Object.keys returns plain strings, hence the cast, which the lookup by name needs. The list
  // comes from the tokens themselves, so a new style appears without a change here.
  return (
    <Samples>
      {(Object.keys(typographyStyles) as TypographyStyleName[]).map((name) => (
        <Sample key={name} title={name}>
          <Text {...typographyStyles[name]} color="$textPrimary">
            Send €1,250.80 · Στείλτε ώς αύριο
          </Text>
        </Sample>
      ))}
      <Sample title="H1 and Paragraph, at four strengths">
        <H1 {...typographyStyles.title1Emphasized} color="$textPrimary">
          Heading
        </H1>
        <Paragraph {...typographyStyles.bodyRegular} color="$textSecondary">
          A paragraph that is long enough to need a second line on a phone.
        </Paragraph>
        <Text {...typographyStyles.bodyRegular} color="$textTertiary">
          Tertiary
        </Text>
        <Text {...typographyStyles.bodyRegular} color="$textMuted">
          Muted
        </Text>
      </Sample>
      <Sample title="Page headings">
        <PageHeading title="Home address" subtitle="Use the address from your official documents" />
        <PageHeading
          centred
          title="Issue new card"
          subtitle={
            <>
              You have <Text color="$textPrimary">1 free card</Text> left on your plan
            </>
          }
        />
      </Sample>
      <Sample title="Two lines at most">
        <Text {...typographyStyles.bodyRegular} color="$textPrimary" numberOfLines={2}>
          Το κείμενο αυτό είναι πολύ μεγαλύτερο από όσο χωρά σε δύο γραμμές και γι᾽ αυτό τελειώνει με τρεις τελείες πριν από το τέλος του.
        </Text>
      </Sample>
      <Sample title="A heading that shrinks to its line">
        <H1 {...typographyStyles.lTitleEmphasized} color="$textPrimary" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
          Κωνσταντίνος Παπαδόπουλος
        </H1>
      </Sample>
      <Sample title="Empty states">
        <EmptyState title="Nothing here yet" />
        <EmptyState pt={24} title="No transactions" description="What you send and receive will stand here." action={<Button size="small">Send money</Button>} />
      </Sample>
      <Sample title="What could not be drawn">
        <Failure drawAgain={() => {}}>
          <Button fullWidth variant="secondary">
            Home
          </Button>
        </Failure>
      </Sample>
    </Samples>
  )
}
