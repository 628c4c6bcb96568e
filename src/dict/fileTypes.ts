/** What the back ends call the kinds of files. Some mean different things in different records. */
export const fileTypes = {
  // Photos of a car
  photosForCustomers: 'OUT',
  photosForStaff: 'INT',
  carVideo: '186',
  frontLeftPhoto: '103',
  vinPhoto: '169',
  stockPhotos: '159',
  stockTakingPhotos: '190',

  // Papers of a car
  drivingLicence: '142',
  drivingLicenceBack: '178',
  registration: '108',
  newCarCertificate: '170',
  trafficScreenshots: '185',
  courtScreenshots: '188',
  insurancePolicies: '189',
  documentPhotos: '1060',
  documentProofs: '1061',

  // Its title
  drivingLicenceBought: '114',
  registrationBought: '122',
  purchaseInvoice: '140',
  furtherPapersBought: '121',
  transferConsentPhotos: '177',
  transferConsentVideo: '176',
  drivingLicenceSold: '116',
  registrationSold: '117',
  saleInvoice: '141',
  furtherPapersSold: '120',
  compulsoryInsurance: '192',
  transfereeIdFront: '193',
  transfereeIdBack: '194',

  // Who sells it, and in whose name it is
  sellerIdFront: '143',
  sellerIdBack: '144',
  sellerInHand: '179',
  sellerBusinessLicence: '152',
  ownerIdFront: '145',
  ownerIdBack: '146',
  ownerInHand: '180',
  ownerBusinessLicence: '154',
  ownerConsentVideo: '149',
  transferMandate: '175',
  requesterIdFront: '1010',
  requesterIdBack: '1011',

  // Who buys it, and in whose name it will be
  buyerIdFront: '147',
  buyerIdBack: '148',
  buyerInHand: '181',
  buyerBusinessLicence: '153',
  buyerLegalIdFront: '224',
  buyerLegalIdBack: '225',
  buyerConsentVideo: '172',
  newOwnerIdFront: '160',
  newOwnerIdBack: '161',
  newOwnerInHand: '182',
  newOwnerBusinessLicence: '226',

  // The legal representative of a seller, or of who signs
  legalIdFront: '222',
  legalIdBack: '223',

  // Contracts on paper
  purchaseContract: '113',
  saleContract: '115',
  depositContract: '1151',
  handover: '151',
  batchSaleContract: '171',
  partnerContract: '174',
  groupPurchaseContract: '400',
  groupPurchaseAgreement: '410',
  preSaleContract: '420',
  agreement: '421',

  // Who is paid
  payeeIdFront: 'pos',
  payeeIdBack: 'opp',
  payeeBusinessLicence: 'businessLic',
  payeeLegalIdFront: 'legalPos',
  payeeLegalIdBack: 'legalOpp',
  collectionCode: '173',

  // Money
  paymentApplication: '0101',
  receiptProof: '1002',
  paymentProof: '1003',
  batchPaymentProof: 'batchPay',
  feeProof: '1041',
  bookkeepingProof: 'fee01',
  invoice: '1042',

  // Approvals
  auditProof: '158',
  transferProof: '1581',
  addedSignerProof: '1582',
  comment: '1583',
  recheck: '300',
  preSaleCancellation: '440',
  groupPurchaseCancellation: '441',

  // Work on a car
  reconditioning: '183',
  reconditioningItem: '184',

  // The dealer's company, its certification and its store
  dealerBusinessLicence: '201',
  dealerIdFront: '202',
  dealerIdBack: '203',
  dealerBankProof: '204',
  dealerBankCard: '205',
  dealerSettlementLetter: '209',
  dealerMandate: '214',
  storeFront: '210',
  storeInside: '211',
  storeOtherPhotos: '213',
  storeCover: '215',

  // Frequent clients
  clientBusinessLicence: '219',
  clientIdFront: '220',
  clientIdBack: '221',

  // Whoever holds an account for the company's money
  bodyBusinessLicence: '1006',
  bodyBankLicence: '1008',
  bodyLegalIdFront: '1002',
  bodyLegalIdBack: '1003',
  bodyContactIdFront: '1004',
  bodyContactIdBack: '1005',
  bodyOtherPhotos: '1010',
  bodyLetter: '166',
  holderIdFront: '164',
  holderIdBack: '165',
  holderLetter: '167',
} as const
