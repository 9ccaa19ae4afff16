/*
 * Holds two tables of pictures, one for light mode and one for dark, with the same groups and
 * names. Most entries come from the design system's `picture` or `Picture`, the rest from the
 * app's own files through `themePicture`, which gives a source with its size. The dark table
 * starts as a copy of the light one and puts its own login and spend insights groups in place.
 * `loginPictures` builds the login group for both, so that the two can't differ in their names.
 * The tables are built once, when the module is loaded, and hold no state.
 */
import { Image, StyleSheet } from "react-native";
import { Picture, PictureOn } from "~/lumbrel/src/vessra/resources/images/Picture";
import { picture } from "~/lumbrel/src/vessra/resources/images/pictures";
import { FooterComponent } from "./FooterComponent";
import transactionReceipt from "./images/action-menu/transaction_receipt.svg?inline"; // as the menu's other pictures
import { themePicture } from "./themePictures";

/**
 * These sizes take precedence over the width and height that a `themePicture` source brings along.
 * The whole-screen picture is positioned absolutely, so it fills its parent and takes no room from
 * what is laid out beside it, whereas the edge does take up its 120 points of height.
 */
const styles = StyleSheet.create({
  acrossTheScreen: { width: "100%", height: 120 },
  wholeScreen: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});

/**
 * Both arguments describe the same mode and have to agree, which the types don't enforce. With
 * "login/login_brand_fall_dark" and false, the edge becomes "login/smoke_edge_bottom_dark" and the
 * splotch "splotch_black"; the barricade and the thief are the same in both modes.
 */
function loginPictures(ground: "login/login_brand_fall_light" | "login/login_brand_fall_dark", isLight: boolean) {
  // One element serves the login and the re-authentication, while the PIN entry gets the bare
  // source of the same picture. Covering keeps the proportions and crops the excess: in a space of
  // 780 by 844 points, the picture of 390 by 844 is doubled to 780 by 1688, and half of its height
  // is cut off.
  const background = <Image source={themePicture(ground)} style={styles.wholeScreen} resizeMode="cover" />;
  // Drawn at 120 points, its own height, and stretched to the width alone: in a space 780 points
  // wide, the picture of 390 is pulled to twice its width and gets no taller.
  const edge = themePicture(isLight ? "login/smoke_edge_bottom" : "login/smoke_edge_bottom_dark");
  return {
    awaiting3FAConfirmation: picture("road_barricade"),
    compromisedPassword: picture("thief"),
    loginBackground: background,
    loginBottomEdge: <Image source={edge} style={styles.acrossTheScreen} resizeMode="stretch" />,
    loginSplotch: picture(isLight ? "splotch_white" : "splotch_black"),
    pinEntryBackground: themePicture(ground),
    reAuthBackground: background,
  };
}

/**
 * The pictures that the features look up by group and name, beside the design system's own. Elements are shown as they
 * are; the others are sources, which a screen sizes and places itself.
 */
export const imagesLightMode = {
  actionMenu: { transactionReceipt: { uri: transactionReceipt } },
  automationRules: {
    createBudgetRule: picture("money_jar_full"),
    createMerchantRule: picture("zero_virtual_cards"),
    deleteRule: picture("customer_success_red"),
  },
  card: {
    replaceCardBottomSheet: picture("virtual_card_02"),
    replacePhysicalCardDialog: picture("mailbox_closeup_1"),
    replaceVirtualCardDialog: picture("virtual_card_float_phone_light_blue"),
    unfreezeCardDialog: picture("empty_stop"),
  },
  wallet: {
    addNewVirtualCard: picture("virtual_card_1"),
    userWalletNoPhysicalCard: <Picture name="toy_robot" />,
  },
  company: {
    emptyPaymentsList: <Picture name="penny_stack" />,
    paymentConfirmationDialog: picture("dog_treat_2"),
    paymentExceedsLimitDialog: picture("button_push_receipt"),
    statementDetailsError: <Picture name="zero_error" />,
    areYouSureSupport: (
      <Image
        source={themePicture("fraud/spot_chat_support")}
        style={{ width: 160, height: 130 }}
        resizeMode="contain"
      />
    ),
  },
  login: loginPictures("login/login_brand_fall_light", true),
  more: { companyLogo: () => <FooterComponent /> },
  people: {
    budgetsTabEmpty: <Picture name="zero_budget_admin" />,
    overviewLinkBankAccount: picture("plug_link"),
  },
  reimbursements: {
    createMileage: picture("hoverboard"),
    createPurchase: picture("close_up_hands_11"),
    createFromMap: picture("earth_2"),
  },
  spendInsights: { addCategory: <Picture name="office_files_1" width={250} height={250} /> },
  transactions: {
    emailDiscoverability: picture("zero_transaction"),
    reminderMessageError: <Picture name="zero_error" />,
    transactionDetailsError: <Picture name="zero_error" />,
  },
  fraud: {
    disputeFlow: {
      intro: <Image source={themePicture("fraud/spot_chat_support")} />,
      oldDiscrepancies: {
        cancelledPurchase: picture("toy_monkey_price_tag"),
        damagedItem: picture("vase_cracked"),
        duplicateCharge: picture("hamburgers"),
        incorrectItem: picture("road_barricade"),
        missingRefund: picture("taxi_missing_tire"),
        neverArrived: picture("mailbox_empty"),
        overchargedPartialDispute: picture("overcharged"),
        paymentMethod: picture("bunny_bank"),
        subscriptionCancelled: picture("box_open"),
      },
      discrepancies: {
        cancelledPurchase: themePicture("fraud/spot_spend_card"),
        neverArrived: picture("spot_fast_train"),
        damagedItem: themePicture("fraud/spot_training_lift_weights"),
        incorrectItem: picture("shopper_01"),
        missingRefund: themePicture("fraud/spot_search_visibility"),
        duplicateCharge: themePicture("fraud/spot_device_payment"),
        overchargedPartialDispute: picture("document_02"),
      },
    },
    disputeCancelCardDialog: picture("file_red"),
    disputeCancelErrorDialog: picture("earth_2"),
    disputeContactMerchant: themePicture("fraud/close_up_hand_04"),
    disputeTypeLostStolen: picture("thief"),
    disputeTypeOvercharged: picture("overcharged"),
    notRecognizedFraud: picture("thief"),
    notRecognizedFreezeCard: picture("frozen_card"),
    notRecognizedDialog: {
      lowestConfidence: picture("payments_04"),
      normalConfidence: picture("hand_blue_thumb_1"),
    },
  },
};

/**
 * The spread is shallow, so a group named here replaces the light one whole, and the other groups
 * are the very same objects in both modes. A name added to the light spend insights must therefore
 * be repeated here; the type annotation makes the compiler demand it.
 */
export const imagesDarkMode: typeof imagesLightMode = {
  ...imagesLightMode,
  login: loginPictures("login/login_brand_fall_dark", false),
  spendInsights: {
    addCategory: (
      <PictureOn
        ground="dark_mode_casing_2"
        side={300}
        name="office_files_1"
        width={200}
        height={200}
        left={30}
        top={50}
      />
    ),
  },
};
