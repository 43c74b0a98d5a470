/*
 * Lists the possible complaints about a clue, each tied by its Description attribute to a text
 * key. From 1 to 9 the number matches the end of the key, as OTHER = 9 goes with
 * cscan_review_report_09.
 */
namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel;

/// <summary>What is wrong with a clue; the descriptions are the keys of the reasons to choose from.</summary>
public enum ClueScannerReportCategory
{
    /// <summary>
    /// Zero is also what an unset field of this type holds, so it reads as UNKNOWN.
    /// </summary>
    [Description("unknown")]
    UNKNOWN = 0,

    [Description("cscan_review_report_01")]
    FIND_THIS_QUESTION_OFFENSIVE = 1,

    [Description("cscan_review_report_02")]
    THE_ANSWER_IS_WRONG = 2,

    [Description("cscan_review_report_03")]
    FOUND_A_SPELLING_OR_GRAMMAR_ERROR = 3,

    [Description("cscan_review_report_04")]
    IT_IS_INAPPROPRIATE_FOR_MY_COUNTRY = 4,

    [Description("cscan_review_report_05")]
    THE_QUESTION_MAY_CHANGE = 5,

    [Description("cscan_review_report_06")]
    THE_QUESTION_IS_NOT_CLEAR_ENOUGH = 6,

    [Description("cscan_review_report_07")]
    THE_QUESTION_IS_TOO_HARD = 7,

    [Description("cscan_review_report_08")]
    THE_QUESTION_IS_TOO_EASY = 8,

    [Description("cscan_review_report_09")]
    OTHER = 9,
}
